/*
 * Tests how files become assets: ContentFiles turns each file with a given ending into one, and
 * SpriteSheets cuts sprites out of pictures as a JSON list describes them. Each test writes its
 * files through Write into a temporary folder of its own, which Dispose deletes.
 */
using SkiaSharp;
using Vostrel.Engine.Assets;

namespace Vostrel.Engine.Tests.Assets;

public sealed class ContentFolderTests : IDisposable
{
    private readonly string path = Directory.CreateTempSubdirectory("vostrel-content-").FullName;

    public void Dispose() => Directory.Delete(path, recursive: true);

    [Fact]
    public void FilesAreFoundByExactNameInAFixedOrderAndNeverOutside()
    {
        // Written out of order, so that sorted names cannot come about by chance.
        foreach (var file in (string[])["texts/fr.json", "texts/de.json", "texts/en.json", "sounds/pop.wav"])
        {
            Write(file, file);
        }

        var texts = new ContentFiles<string>(new ContentFolder(path), File.ReadAllText, ".json");

        Assert.Equal(["texts/de", "texts/en", "texts/fr"], texts.Names);
        Assert.Equal("texts/en.json", texts.Load("texts/en"));
        // Refused are wrong case, another ending, an absolute path, and a way out that leads back
        // into the very same folder.
        Assert.All(["texts/EN", "sounds/pop", "../" + Path.GetFileName(path) + "/texts/en", "/etc/hostname"], name => Assert.Null(texts.Load(name)));
        Assert.Empty(new ContentFolder(Path.Combine(path, "missing")).Names);
    }

    [Fact]
    public void ASpriteIsCutFromItsSheetAndSharesIt()
    {
        using var bitmap = new SKBitmap(60, 30);
        bitmap.Erase(SKColors.Red);
        Write("art/room.png", bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        Write("art/sprites.json", """
            {
              "room/chair": {"sheet":"room.png","rect":[4,6,40,20],"scale":2,"unitsPerWorldUnit":50,"size":[30,16],"offset":[5,2],"pivot":[0.5,1],"border":[1,2,3,4]},
              "room/table": {"sheet":"room.png","rect":[0,0,4,4],"scale":2,"unitsPerWorldUnit":50,"size":[2,2],"offset":[0,0],"pivot":[0.5,0.5]}
            }
            """);
        var sheets = new SpriteSheets(new ContentFolder(path));

        var chair = sheets.Load("room/chair")!;

        Assert.Equal(new Rectangle(4, 6, 40, 20), chair.Pixels);
        // Sizes in the list are multiplied by the scale: 30 * 2 and 16 * 2. The rectangle on the
        // sheet stays in pixels.
        Assert.Equal(new Vector2(60, 32), chair.Size);
        // The list measures from the top, a sprite from the bottom: of 32 in height, 2 * 2 lie
        // above and 20 are the picture, so 8 remain below.
        Assert.Equal(new Rectangle(10, 8, 40, 20), chair.Trimmed);
        // Turned over for the same reason: 1 at the bottom becomes 0.
        Assert.Equal(new Vector2(0.5f, 0), chair.Pivot);
        // Doubled, and with top and bottom swapped: 1, 2, 3, 4 becomes 2, 8, 6, 4.
        Assert.Equal(new Vector4(2, 8, 6, 4), chair.Border);
        Assert.Equal(60, chair.Texture.Width);
        // One sheet is one texture, however many sprites are on it.
        Assert.Same(chair.Texture, sheets.Load("room/table")!.Texture);
        Assert.Null(sheets.Load("room/lamp"));
    }

    [Fact]
    public void WhatIsOnADamagedSheetIsNotSeenAndStopsNobody()
    {
        Write("art/room.png", "no picture");
        Write("art/sprites.json", """{ "room/chair": {"sheet":"room.png","rect":[4,6,40,20],"scale":1,"unitsPerWorldUnit":100,"size":[40,20],"offset":[0,0],"pivot":[0,0]} }""");

        var chair = new SpriteSheets(new ContentFolder(path)).Begin("room/chair")!;

        // The picture cannot tell its size, so the texture is just large enough for the sprite: 4
        // + 40 by 6 + 20.
        Assert.Equal(new Vector2(44, 26), chair.Texture.Size);
        // No alpha, so nothing of it is seen.
        Assert.Equal(0, chair.ColorAt(new(20, 10)).A);
    }

    private void Write(string name, string text) => Write(name, System.Text.Encoding.UTF8.GetBytes(text));

    private void Write(string name, byte[] bytes)
    {
        var file = Path.Combine(path, name);
        // Names contain folders, which have to exist before the file can be written.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
    }
}
