/*
 * Lets the game meet servers of news and campaigns that work, fail or send bad things. A
 * MessageServer answers, either over the network or in place of it, and a LetterPlayer visits and
 * notes what was shown. Beyond that the tests look at the requests made, the pages opened and the
 * pictures kept on disk. MakePng and Chunk build a valid picture that is far too large once
 * unpacked.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using Vostrel.FullscreenPopups;

namespace Pelorin.Tests.LiveOps;

/// <summary>The game with servers that are not its own.</summary>
public sealed class MessageServerTests
{
    [Fact]
    public void NewsAndCampaignsComeOverTheNetwork()
    {
        // Listens before anything else is set up, since the settings and the picture links take
        // the new address. Disposal runs backwards: first the game, then the connection, then the
        // server.
        using var server = new MessageServer().Listen();
        using var http = new PatientHttp();
        server.AddNews("One", "With [brackets]", "https://clinic.example/one");
        server.AddNews("Two", "Without a link");
        server.AddNews("Over", "Nobody needs to know", end: 1000);
        server.AddNews("Three", "On top");
        server.AddCampaign("page", "none", "https://clinic.example/page");
        server.AddCampaign("shop", "OPEN_PAYMENT");
        server.AddCampaign("forced", "none", forced: true);
        using var player = new LetterPlayer(levels: 3, http, server.Settings);
        player.Enter(1);
        player.Stay(seconds: 60);
        // News first and then campaigns, each in the order they were added. "Over" is missing
        // because its end is long past.
        Assert.Equal(["1 One", "1 Two", "1 Three", "1 page", "1 shop", "1 forced"], player.Arrived);
        // Only the campaign's main button is pressed. News is closed without following its link.
        Assert.Equal(["https://clinic.example/page"], player.Machine.OpenedPages);
        // XX and 77 come from the server's reply to the time request, so this also shows that the
        // list is asked for after it.
        Assert.Contains(server.Requests, request => request.Contains($"list?lang=XX&apiKey=key&apiVersion=v2$keyXX77"));
        player.Machine.Quit();

        // News once a day, campaigns at each visit unless they were confirmed for good; pictures are kept.
        player.Arrived.Clear();
        // Emptied so that the check for pictures sees only the second visit.
        server.Requests.Clear();
        player.Visit(1);
        Assert.Equal(["1 page", "1 shop"], player.Arrived);
        Assert.DoesNotContain(server.Requests, request => request.EndsWith(".png"));
    }

    [Theory]
    [InlineData("silent")]
    [InlineData("dead")]
    [InlineData("broken")]
    [InlineData("hotel")]
    [InlineData("bomb")]
    public void TheClinicNeverWaitsForAServerThatFails(string kind)
    {
        using var server = new MessageServer();
        // Silent never answers, dead fails at once, broken is an error with a page, and hotel is a
        // page with status 200 where JSON was expected. The last one is small on its way but
        // unpacks to 20 << 20 bytes, which is 20,971,520.
        server.Faults[""] = () => kind switch
        {
            "silent" => new TaskCompletionSource<WebAnswer>().Task,
            "dead" => Task.FromException<WebAnswer>(new HttpRequestException("Nobody is there.")),
            "broken" => Task.FromResult(new WebAnswer(500, "<html>Oops</html>"u8.ToArray())),
            "hotel" => Task.FromResult(new WebAnswer(200, "<html>Please log in.</html>"u8.ToArray())),
            _ => Task.FromResult(new WebAnswer(200, GZipCompressor.Compress(new byte[20 << 20]))),
        };
        using var player = new LetterPlayer(levels: 3, server, server.Settings);
        // Collected before the visit, so that faults during the start count too.
        var faults = LoggedFaults.Collect();
        player.Visit(1);

        Assert.Empty(player.Arrived);
        // Faults may be logged, as long as none of them tells of an exception.
        Assert.DoesNotContain(faults, fault => fault.Contains("Exception"));
    }

    [Fact]
    public void ABadPictureOrLinkHarmsNothingElse()
    {
        using var server = new MessageServer();
        // 400 million pixels, though the file itself is small.
        server.Faults["large.png"] = () => Task.FromResult(new WebAnswer(200, MakePng(20_000)));
        server.AddNews("Large", "Without its picture", "file:///usr/bin/true", "/large.png");
        server.AddNews("Small", "With its picture");
        using var player = new LetterPlayer(levels: 3, server, server.Settings);
        var shown = new List<NewsPopupData>();
        player.Enter(1);
        // The service exists only once the game runs, so this comes after Enter. It keeps the data
        // of the news, because Arrived holds no more than the headings.
        ServiceManager.GetService<PLPopupService>().PopupOpening += popup => shown.AddRange(popup is PLNewsPopup news ? [news.Data] : []);
        player.Stay(seconds: 10);

        // The news with the bad picture still comes, only without it, and the one behind it is
        // complete.
        Assert.Equal([("Large", false), ("Small", true)], shown.Select(news => (news.Header, news.Sprite != null)));
        // Stay does not follow links, so the link is called here by hand. A file address must open
        // nothing.
        shown[0].DelegateOpenNewsUrl!(shown[0]);
        Assert.Empty(player.Machine.OpenedPages);
    }

    [Fact]
    public void PicturesAreKeptAsTheyCameAndFetchedAgainOnceDamaged()
    {
        // A JPEG behind an address that ends in .png: what is kept must be these very bytes,
        // neither converted nor packed anew.
        var photo = new HeadlessHost(Platform.ForTests()).Runtime.Platform.Assets.Get<Sprite>("mail/soup")!.Texture.ToJpeg();
        using var server = new MessageServer();
        var fetched = 0;
        server.Faults["soup.png"] = () =>
        {
            fetched++;
            return Task.FromResult(new WebAnswer(200, photo));
        };
        server.AddNews("One", "With a photo");
        server.AddCampaign("page", "none");
        using var player = new LetterPlayer(levels: 3, server, server.Settings);
        player.Visit(1);
        // The two caches name their files differently: news by the picture's own name, campaigns
        // by a hash of the whole address.
        string[] kept =
        [
            player.Machine.FileOf("NewsPackageFolder/NewsSaveData/soup.png"),
            player.Machine.FileOf("Cache/Textures/PaymentEventImages/" + TextureCache.GetUrlHash(server.Address + "/soup.png")),
        ];
        // One address but two fetches, as each cache gets its own copy.
        Assert.Equal(2, fetched);
        Assert.All(kept, file => Assert.Equal(photo, File.ReadAllBytes(file)));

        // Without the last 100 bytes the beginning still looks like a picture, so a glance at the
        // header would not reveal the damage.
        Array.ForEach(kept, file => File.WriteAllBytes(file, photo[..^100]));
        // On another day, because news comes only once a day and its picture would not be needed
        // again on the first.
        player.Visit(2);
        Assert.Equal(4, fetched);
        Assert.All(kept, file => Assert.Equal(photo, File.ReadAllBytes(file)));
    }

    /// <summary>A black square, which is small as long as nobody unpacks it.</summary>
    private static byte[] MakePng(int side)
    {
        // Width, height, and one bit for each pixel. The zeros that remain mean greyscale and no
        // interlacing.
        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, side);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), side);
        header[8] = 1;
        var pixels = new MemoryStream();
        // The packer has to be closed before the bytes are taken, or the end of the stream would
        // be missing.
        using (var packer = new ZLibStream(pixels, CompressionLevel.Fastest))
        {
            // Each row is a filter byte and one bit per pixel: for 20,000 that is 2,501 bytes a
            // row and 50,020,000 in all. The side must be a multiple of 8, or the rows come out
            // too short.
            packer.Write(new byte[side * (1 + side / 8)]);
        }

        return [0x89, .. "PNG\r\n"u8, 0x1A, 0x0A, .. Chunk("IHDR"u8, header), .. Chunk("IDAT"u8, pixels.ToArray()), .. Chunk("IEND"u8, [])];
    }

    private static byte[] Chunk(ReadOnlySpan<byte> name, byte[] content)
    {
        // The checksum covers name and content but not the length.
        byte[] named = [.. name, .. content];
        var sum = uint.MaxValue;
        foreach (var value in named)
        {
            sum ^= value;
            for (var bit = 0; bit < 8; bit++)
            {
                // One step of CRC-32: the product is the polynomial if the lowest bit was set, and
                // otherwise 0.
                sum = (sum >> 1) ^ ((sum & 1) * 0xEDB88320);
            }
        }

        var (length, check) = (new byte[4], new byte[4]);
        BinaryPrimitives.WriteInt32BigEndian(length, content.Length);
        // The sum starts with all bits set and is inverted at the end, as the format demands. An
        // empty chunk such as IEND still gets the sum of its name and is 12 bytes long.
        BinaryPrimitives.WriteUInt32BigEndian(check, ~sum);
        return [.. length, .. named, .. check];
    }
}
