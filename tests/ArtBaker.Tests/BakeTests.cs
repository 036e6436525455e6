/*
 * Runs whole bakes on small SVG drawings in a temporary folder and checks the sprite records and
 * the pixels of the sheets. Draw and Write put drawings and settings under "art"; Bake runs the
 * baker and reads back out/sprites.json. The output and cache folders stay between calls, so a
 * second Bake in the same test is a later build that can build on the first. xUnit makes a new
 * instance for each test case, which gives each its own folder, and Dispose deletes it.
 */
using System.Text.Json;
using Pelorin.Faults;
using SkiaSharp;

namespace Pelorin.ArtBaker.Tests;

public sealed class BakeTests : IDisposable
{
    /// <summary>
    /// The tag is left open so that a test can add attributes before it closes it.
    /// </summary>
    private const string Head = "<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 40 40\"";

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("art");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void SpritesAreCutOutWhereTheyCanBeSeen()
    {
        Draw("board/ball", $"{Head} data-pivot=\"10 40\"><rect x=\"10\" y=\"4\" width=\"20\" height=\"8\" fill=\"#F00\"/></svg>");
        // The width of 20 halves the 40 units of the view box. The rectangle from -8 to 40 thus
        // runs from -4 to 20, and the visible overflow keeps the part left of the box.
        Draw("board/glow", $"{Head} width=\"20\" overflow=\"visible\"><rect x=\"-8\" width=\"48\" height=\"40\" fill=\"#00F\"/></svg>");
        Draw("board/tile", $"{Head} data-border=\"4 5 6 7\"><rect width=\"40\" height=\"40\" fill=\"#0F0\"/></svg>");
        Write("board/art.json", """{ "scale": 2, "unitsPerWorldUnit": 50 }""");

        var sprites = Bake();

        var (ball, glow, tile) = (sprites["board/ball"], sprites["board/glow"], sprites["board/tile"]);
        // Size is that of the whole drawing, Offset the place of the cut-out in it. The pivot is a
        // share of the size: 10 / 40 = 0.25 and 40 / 40 = 1.
        Assert.Equal([40, 40, 10, 4, 0.25f, 1], [.. ball.Size, .. ball.Offset, .. ball.Pivot]);
        // The last two numbers are pixels in the sheet: 24 by 20 units at scale 2 make 48 by 40.
        Assert.Equal([20, 20, -4, 0, 48, 40], [.. glow.Size, .. glow.Offset, .. glow.Rect[2..]]);
        Assert.Equal([4, 5, 6, 7], tile.Border!);
        Assert.Equal((2, 50), (tile.Scale, tile.UnitsPerWorldUnit));

        using var sheet = SKBitmap.Decode(PathOf("out/board.png"));
        AssertFilled(sheet, ball, SKColors.Red);
        AssertFilled(sheet, glow, SKColors.Blue);
        AssertFilled(sheet, tile, new(0, 255, 0));
        // The tile's colour goes on beyond its rectangle, while the pixel beside the ball is
        // transparent.
        Assert.Equal(new SKColor(0, 255, 0), sheet.GetPixel(tile.Rect[0] - 1, tile.Rect[1] + 5));
        Assert.Equal(SKColors.Empty, sheet.GetPixel(ball.Rect[0] - 1, ball.Rect[1] + 5));
    }

    [Fact]
    public void LaterBuildsTouchOnlyWhatChanged()
    {
        // The folders stand for three cases: "a" stays as it is, "b" has one drawing changed and
        // one deleted, and "c" loses its only one.
        Draw("a/one", $"{Head}><rect width=\"9\" height=\"9\"/></svg>");
        Draw("b/two", $"{Head}><rect width=\"9\" height=\"9\" fill=\"#F00\"/></svg>");
        Draw("b/gone", $"{Head}><rect width=\"5\" height=\"9\"/></svg>");
        Write("c/art.json", """{ "jpegQuality": 90 }""");
        Draw("c/gone", $"{Head}><rect width=\"40\" height=\"40\"/></svg>");
        Bake();
        // An equal write time after the second build shows that the sheet wasn't written again.
        var untouched = File.GetLastWriteTimeUtc(PathOf("out/a.png"));

        File.Delete(PathOf("art/b/gone.svg"));
        File.Delete(PathOf("art/c/gone.svg"));
        Draw("b/two", $"{Head}><rect width=\"12\" height=\"6\" fill=\"#00F\"/></svg>");
        var sprites = Bake();

        Assert.Equal(["a/one", "b/two"], sprites.Keys);
        // The new drawing is 12 by 6 units; without a scale setting the factor is 1.5, which gives
        // 18 by 9 pixels.
        Assert.Equal([18, 9], sprites["b/two"].Rect[2..]);
        Assert.Equal(untouched, File.GetLastWriteTimeUtc(PathOf("out/a.png")));
        Assert.False(File.Exists(PathOf("out/c/gone.jpg")));
    }

    [Fact]
    public void ABuildThatWasInterruptedDoesNotStopTheNext()
    {
        Draw("a/one", $"{Head}><rect width=\"9\" height=\"9\"/></svg>");
        Bake();
        var records = File.ReadAllText(PathOf("cache/sheets.json"));
        // Leaves half of the records, as if the build had stopped while writing them. The next
        // bake has to get past the broken JSON and still deliver the sprite.
        File.WriteAllText(PathOf("cache/sheets.json"), records[..(records.Length / 2)]);

        Assert.Equal(["a/one"], Bake().Keys);
    }

    [Fact]
    public async Task ABuildWaitsWhileAnotherBakes()
    {
        Draw("a/one", $"{Head}><rect width=\"9\" height=\"9\"/></svg>");
        Bake();
        Task next;
        using (BakingTurn.Await(PathOf("cache")))
        {
            next = Task.Run(Bake);
            // Gives the second build 100 ms in which it could finish if it didn't wait. WhenAny
            // doesn't throw when a task fails, so the check below decides.
            await Task.WhenAny(next, Task.Delay(100));
            Assert.False(next.IsCompleted);
        }

        // The turn was given back at the end of the using block, so the build can go on; awaiting
        // it also brings out any exception.
        await next;
    }

    [Fact]
    public void WhatAProgramIsReadingStaysWhileABuildBakes()
    {
        Draw("a/one", $"{Head}><rect width=\"9\" height=\"9\"/></svg>");
        Bake();
        // Sharing for writing and deleting lets the baker replace the file on Windows while it is
        // open here. Nothing is read until after the second bake, so the old text can only come
        // from a file that was not overwritten in place.
        using var program = new StreamReader(new FileStream(PathOf("out/sprites.json"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));

        Draw("a/two", $"{Head}><rect width=\"9\" height=\"9\"/></svg>");
        Bake();

        Assert.DoesNotContain("a/two", program.ReadToEnd());
    }

    [Fact]
    public void AChangeThatIsTakenBackAfterAFaultLeavesNoTrace()
    {
        const string square = $"{Head}><rect width=\"40\" height=\"40\" fill=\"#F00\"/></svg>";
        Draw("a/square", square);
        Write("b/art.json", """{ "jpegQuality": 90 }""");
        Draw("b/photo", square);
        Bake();

        // This build has a good change in "a" and a fault in "b", where the drawing no longer
        // fills its box although the folder asks for JPEG, which has no transparency.
        Draw("a/square", square.Replace("#F00", "#00F"));
        Draw("b/photo", $"{Head}><rect width=\"9\" height=\"9\"/></svg>");
        Assert.ThrowsAny<Exception>(Bake);
        Draw("a/square", square);
        Draw("b/photo", square);

        // The drawings are again those of the first build. Had the failed build left a blue sheet
        // beside the old records, "a" would pass for unchanged and stay blue.
        var sprites = Bake();
        using var sheet = SKBitmap.Decode(PathOf("out/a.png"));
        AssertFilled(sheet, sprites["a/square"], SKColors.Red);
    }

    [Fact]
    public void AFolderCanShowThePicturesOfAnotherInItsOwnSize()
    {
        Draw("people/vet/head", $"{Head}><rect width=\"9\" height=\"9\"/></svg>");
        Draw("people/vet/left-leg", $"{Head}><rect width=\"9\" height=\"9\"/></svg>");
        Write("people/art.json", """{ "scale": 1 }""");
        Write("portraits/art.json", """{ "picturesOf": "../people", "without": ["*-leg"], "scale": 3 }""");
        Write("stickers/art.json", """{ "picturesOf": "../people/vet" }""");
        Draw("stickers/more/heart", $"{Head}><rect width=\"9\" height=\"9\"/></svg>");

        var sprites = Bake();

        // Names follow the folder that shows the pictures: portraits points at "people" and keeps
        // "vet", stickers points at "vet" itself and doesn't. The pattern "*-leg" drops the leg
        // from portraits only, and stickers has its own heart besides the borrowed pictures.
        Assert.Equal(
            ["people/vet/head", "people/vet/left-leg", "portraits/vet/head", "stickers/head", "stickers/left-leg", "stickers/more/heart"],
            sprites.Keys);
        // The 9 units are drawn at the portraits' scale of 3, which gives 27 pixels, and not at
        // the scale of 1 set for "people".
        Assert.Equal(("portraits/vet.png", 27), (sprites["portraits/vet/head"].Sheet, sprites["portraits/vet/head"].Rect[2]));
    }

    [Fact]
    public void PicturesCanBeComposedOfOthers()
    {
        const string fill = "<linearGradient id=\"fill\"><stop stop-color=\"#F00\"/></linearGradient>";
        Draw("a/ball", $"{Head} width=\"20\">{fill}<rect width=\"40\" height=\"40\" fill=\"url(#fill)\"/></svg>");
        // This drawing has a gradient with the same id as the ball's but without a colour, so the
        // balls come out red only if each file's ids are kept apart.
        Draw("b/two", $"""
            {Head}><linearGradient id="fill"/>
            <use href="../a/ball.svg" transform="translate(10 10)"/><use href="../a/ball.svg" transform="translate(30 10)"/></svg>
            """);

        var sprites = Bake();

        // A ball is 20 by 20, and its middle goes to the translated point: 10 - 10 = 0. The two
        // therefore cover 0 to 20 and 20 to 40 without a gap.
        Assert.Equal([0, 0], sprites["b/two"].Offset);
        using var sheet = SKBitmap.Decode(PathOf("out/b.png"));
        AssertFilled(sheet, sprites["b/two"], SKColors.Red);
    }

    /// <summary>
    /// Each case gives the rest of the drawing after Head, the line where the fault must be
    /// reported, counted from 1, and a part of the message. The drawing is itself room/chair.svg,
    /// so using "chair.svg" makes a circle. Borders of 20 on opposite sides use up all 40 units and
    /// leave nothing between them.
    /// </summary>
    [Theory]
    [InlineData(">\n<use href=\"nobody.svg\"/></svg>", 2, "does not exist")]
    [InlineData(">\n<use href=\"chair.svg\"/></svg>", 2, "leads back")]
    [InlineData(">\n<rect fill=\"url(#sky)\" width=\"9\" height=\"9\"/></svg>", 2, "\"sky\"")]
    [InlineData(">\n<g id=\"a\"/>\n<g id=\"a\"/></svg>", 3, "used twice")]
    [InlineData(">\n\n<text>Hi</text></svg>", 3, "<text>")]
    [InlineData(">\n<rect></svg>", 2, "rect")]
    [InlineData(" data-border=\"1 2\"/>", 1, "4 number(s)")]
    [InlineData(" data-border=\"a b c d\"/>", 1, "4 number(s)")]
    [InlineData(" data-border=\"20 1 20 1\"/>", 1, "between the borders")]
    [InlineData("/>", 1, "empty")]
    public void FaultsAreNamedWithFileAndLine(string drawing, int line, string part)
    {
        Draw("room/chair", Head + drawing);

        var fault = Assert.ThrowsAny<Exception>(Bake);

        // The fault may arrive inside an AggregateException, in which case the inner message is
        // the one to check.
        var message = (fault as AggregateException)?.InnerException!.Message ?? fault.Message;
        Assert.StartsWith($"{PathOf("art/room/chair.svg")}({line}): error", message);
        Assert.Contains(part, message);
    }

    [Fact]
    public void HiddenFilesAreNoPictures()
    {
        Draw("a/one", $"{Head}><rect width=\"9\" height=\"9\"/></svg>");
        // The leading dot hides the file on Unix, the attribute below on Windows. Its text isn't
        // SVG, so a bake that read it would fail.
        Draw("a/.#one", "somebody@here");
        File.SetAttributes(PathOf("art/a/.#one.svg"), FileAttributes.Hidden);

        Assert.Equal(["a/one"], Bake().Keys);
    }

    /// <summary>
    /// The sorted dictionary puts the names in order, so tests can compare Keys with a fixed list
    /// whatever the order in the file.
    /// </summary>
    private SortedDictionary<string, Sprite> Bake()
    {
        Directory.CreateDirectory(PathOf("out"));
        Directory.CreateDirectory(PathOf("cache"));
        new Bake(PathOf("art"), PathOf("out"), PathOf("cache")).Run();
        return JsonSerializer.Deserialize<SortedDictionary<string, Sprite>>(File.ReadAllText(PathOf("out/sprites.json")), JsonSerializerOptions.Web)!;
    }

    private static void AssertFilled(SKBitmap sheet, Sprite sprite, SKColor color)
    {
        // Rect holds left, top, width and height. The last pixel inside is one less than the sum:
        // left 10 and width 4 end at 13.
        var (left, top, right, bottom) = (sprite.Rect[0], sprite.Rect[1], sprite.Rect[0] + sprite.Rect[2] - 1, sprite.Rect[1] + sprite.Rect[3] - 1);
        Assert.All([sheet.GetPixel(left, top), sheet.GetPixel(right, top), sheet.GetPixel(left, bottom), sheet.GetPixel(right, bottom)], pixel => Assert.Equal(color, pixel));
    }

    private void Draw(string name, string svg) => Write(name + ".svg", svg);

    private void Write(string name, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf("art/" + name))!);
        // Replaces a file of the same name, which is how tests change a drawing between two bakes.
        File.WriteAllText(PathOf("art/" + name), text);
    }

    private string PathOf(string name) => Path.Combine(folder.FullName, name);
}
