document.querySelector('#game')?.append('Kestrin');
