export * from './vantu_kel_level-cirScrollView';
