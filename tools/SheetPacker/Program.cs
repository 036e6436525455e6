using Pelorin.SheetPacker;

if (args is not ["bake", var source, var output, _])
{
    Console.Error.WriteLine("usage: SheetPacker bake SHEETS OUTPUT CACHE   packs the sheets of the game and checks what they refer to");
    return 2;
}

var pack = new SheetPack(source, output);
foreach (var fault in pack.Run())
    Console.Error.WriteLine(fault);

return pack.Faults.Count == 0 ? 0 : 1;
