namespace Pelorin.UI.Popups;

/// <summary>What all popups of a season share: its colours, its picture above the card with somebody in it, and what is in the air.</summary>
internal sealed class SeasonDress
{
    private const float HostScale = 118;

    private static readonly string[] Dyed = ["panel", "ribbon"];

    private readonly PopupFrame frame;
    private readonly float scale;
    private readonly Label title;
    private readonly List<VariantController> colors;
    private readonly Dictionary<string, UiNode[]> scenes = [];

    /// <param name="frame">Gets the title, so this comes before all that lies on the card.</param>
    /// <param name="scale">Of the picture, for cards that leave little room above them.</param>
    public SeasonDress(PopupFrame frame, float scale = 1)
    {
        this.frame = frame;
        this.scale = scale;
        title = frame.AddRibbon();
        colors = [.. Dyed.Select(part => frame.Card.FindInChildren(part)!.Add<VariantController>())];
        colors.ForEach(part => part.SetLibrary(SeasonpassService.Pictures));
    }

    /// <param name="season">Its name.</param>
    /// <param name="text">The title, where it is not that of the season.</param>
    public void PutOn(string season, string? text = null)
    {
        title.Text = text ?? LocaUtilities.GetTranslation($"popup_seasonpass_{season}_title");
        title.Style = title.Style with { Outline = SeasonLook.Of(season).Dark };
        colors.ForEach(part => part.TrySetCategory(season));
        if (!scenes.ContainsKey(season))
        {
            scenes.Add(season, [BuildScene(season, SeasonLook.Of(season)), BuildAir(SeasonLook.Of(season))]);
        }

        foreach (var (name, parts) in scenes)
        {
            Array.ForEach(parts, part => part.Active = name == season);
        }
    }

    private UiNode BuildScene(string season, SeasonLook look)
    {
        var scene = new UiNode(season, frame.Card) { Size = Vector2.Zero, LocalScale = new(scale) };
        AddPicture(scene, season, "scene-back");
        if (look.Host is { } host)
        {
            var place = new UiNode($"{host}", scene) { LocalScale = new(HostScale), AnchoredPosition = look.HostPlace };
            Cast.BuildPortrait(host, place).Show(look.Mood);
        }

        AddPicture(scene, season, "scene");
        frame.AddFigure(scene, Vector2.Zero, look.Height * scale);
        return scene;
    }

    private static void AddPicture(UiNode scene, string season, string picture)
    {
        if (SeasonpassService.Pictures.Find(season, picture) is { } sprite)
        {
            new UiNode(picture, scene) { Size = sprite.Size, Pivot = sprite.Pivot, AnchoredPosition = Vector2.Zero }.Add(new Image(sprite));
        }
    }

    /// <summary>What falls there stays behind the card, where it hides no words.</summary>
    private UiNode BuildAir(SeasonLook look)
    {
        var air = new UiNode("air", frame.Card) { Size = Vector2.Zero, LocalScale = new(scale) };
        frame.PutBehind(air, new(0, 600 * scale));
        air.Add(new ParticleSystem
        {
            Sprites = Art.FindEffects(look.Falls),
            StartColor = look.Tint,
            Loops = true,
            RatePerSecond = 5,
            Shape = EmissionShape.Box(new(15, 1), direction: 262, spread: 30),
            Lifetime = new(7, 10),
            Speed = new(1, 2.2f),
            Size = new(0.25f, 0.6f),
            Angle = new(0, 360),
            Spin = new(-80, 80),
            ColorOverLife = new Gradient(Color.White, Color.White).WithAlpha((0, 0), (0.1f, 0.9f), (0.7f, 0.9f), (1, 0)),
        });
        return air;
    }
}
