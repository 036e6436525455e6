/*
 * Builds the palette and keeps the tool in hand, with the colour that coloured pieces take on.
 * Build fills the tiles row by row, where BeginRow and TakePlace share the running place. A click
 * on a tool's tile, or an EquipTool call from elsewhere, sets EquipedTool and then has ShowTools
 * repaint the tiles. In a wide window all rows lie on the sheet; otherwise they are spread over
 * swiped pages, and tiles can be dragged.
 */
namespace Pelorin.LevelEditor;

/// <summary>The palette, and the tool that was taken from it.</summary>
public sealed class EditorHandService : EditorPanel
{
    /// <summary>
    /// In palette order, which matters: searches by type take the first match, so asking for
    /// Blocker gives the stone with one hit.
    /// </summary>
    private readonly List<(Tile Tile, IGridTool Tool)> tiles = [];
    /// <summary>
    /// Where the next tile goes. The default value means that the page has no row yet.
    /// </summary>
    private Vector2 place;
    /// <summary>
    /// Null in a wide window; the other methods tell the two layouts apart by this.
    /// </summary>
    private EndlessSwipeList? pages;
    private UiNode page = null!;
    private Tile clear = null!;
    private AsksFirst question = null!;

    /// <summary>
    /// This first tool has no tile. Build replaces it with the one of the first tile.
    /// </summary>
    public IGridTool EquipedTool { get; private set; } = new GridEnableTool();

    /// <summary>The one chosen last, for all that has a colour.</summary>
    public BubbleColor Color { get; private set; } = BubbleColor.Pink;

    public void EquipTool(IGridTool tool)
    {
        // Random bubbles have a type of their own, so choosing them leaves Color as it was. Color
        // has to be set before ShowTools, because pictures are drawn from it.
        if (tool is SpecificBubbleTool { Type: GridToolTypes.BubbleColor, Piece.Color: var chosen })
        {
            Color = chosen;
        }

        EquipedTool = tool;
        ShowTools();
    }

    /// <summary>The tool of a piece that is dragged out of the palette.</summary>
    public IGridTool? ToolOf(DragDropItem item) => tiles.Find(tile => tile.Tile.Node == item.Node).Tool;

    public void EquipTool(GridToolTypes type) => EquipTool(tiles.Find(tile => tile.Tool.Type == type).Tool);

    /// <summary>Takes what lies on a cell, as if it had been chosen here.</summary>
    public void EquipLike(CellSign cell)
    {
        // Hits must agree as well, so a stone with Count 2 picks the second stone tile. If nothing
        // matches, Find gives an empty pair and the tool in hand stays.
        var like = tiles.Find(tile => tile.Tool is SpecificBubbleTool tool && tool.Piece == cell.Piece && tool.Hits == cell.Count);
        if (like.Tool != null)
        {
            EquipTool(like.Tool);
        }
    }

    protected override void Build()
    {
        page = Sheet;
        pages = EditorLayout.IsWide ? null : BuildPages();
        BeginRow("CELLS", newPage: true);
        AddTool(new GridEnableTool(), Art.Find("interface/icons/plus"));
        AddTool(new GridDisableTool(), Art.Find("interface/icons/minus"));
        AddCommand("all", () => ServiceManager.GetService<GridService>().EnableEveryCell());
        clear = AddCommand("none", () => ServiceManager.GetService<GridService>().DisableEveryCell());
        // The first click only changes the text to "sure?", and the next accepted one clears the
        // board. ShowTools takes the question back.
        question = clear.Node.Add(new AsksFirst(() => clear.Text = "sure?"));
        BeginRow("BUBBLES");
        for (var bubble = BubbleColor.Random; bubble <= BubbleColor.Red; bubble++)
        {
            // The function that makes the piece runs later, when the loop variable has moved on,
            // so it needs a copy of its own.
            var fixedColor = bubble;
            var type = bubble == BubbleColor.Random ? GridToolTypes.RandomBubble : GridToolTypes.BubbleColor;
            AddPiece(type, bubble == BubbleColor.Random ? "Bubbles of any colour" : $"{bubble} bubbles", () => new(fixedColor, BubbleType.Normal));
        }

        BeginRow("POWERUPS", newPage: true);
        AddPiece(GridToolTypes.Dynamite, "Dynamite", () => new(BubbleColor.NoColor, BubbleType.Dynamite));
        // Color is read each time the piece is made, so these tiles follow the colour chosen last
        // without being built again.
        AddPiece(GridToolTypes.ColorBang, "Colour bangs", () => new(Color, BubbleType.ColorBang));
        AddPiece(GridToolTypes.CrossColorChanger, "Paint", () => new(Color, BubbleType.CrossColorChanger));
        AddPiece(GridToolTypes.ColorBomb, "Colour bombs", () => new(Color, BubbleType.ColorBomb));
        BeginRow("IN THE WAY");
        for (var hits = 1; hits <= 3; hits++)
        {
            AddPiece(GridToolTypes.Blocker, "Stones", () => new(BubbleColor.NoColor, BubbleType.Blocker), hits);
        }

        AddPiece(GridToolTypes.DiamondBlocker, "Rocks, for powerups only", () => new(BubbleColor.NoColor, BubbleType.DiamondBlocker));
        for (var hits = 1; hits <= 3; hits++)
        {
            AddPiece(GridToolTypes.IceBlocker, "Ice", () => new(BubbleColor.NoColor, BubbleType.IceBlocker), hits);
        }

        AddPiece(GridToolTypes.Bone, "Bones, to be brought down", () => new(BubbleColor.NoColor, BubbleType.Bone));
        AddPiece(GridToolTypes.SoapBubble, "Soap", () => new(Color, BubbleType.SoapBubble));
        // The last entry is the tile just added, so such lines must directly follow the call that
        // adds it.
        tiles[^1].Tile.AddPicture("level/obstacles/soap-film");
        AddPiece(GridToolTypes.BubbleColor, "Crystals", () => new(Color, BubbleType.CrystalBlocker));
        AddPiece(GridToolTypes.ClosedFlower, "Flowers", () => new(BubbleColor.NoColor, BubbleType.ClosedFlower));
        AddPiece(GridToolTypes.Generator, "Generators; right click: what they make", () => new(BubbleColor.NoColor, BubbleType.Generator));
        BeginRow("UNDER IT", newPage: true);
        AddSpecial(GridToolTypes.GridCarpet, "Carpet", SpecialCellType.Carpet, "level/goals/carpet");
        AddSpecial(GridToolTypes.GridFlowerShelf, "Pots; those that touch share a shelf", SpecialCellType.FlowerShelf, "level/obstacles/flower-pot");
        AddSpecial(GridToolTypes.GridMultiplicator, "Multipliers; click again for the next factor", SpecialCellType.Multiplicator, "level/cells/multiplier");
        AddSpecial(GridToolTypes.GridConveyerBelt, "Belts: draw their way, click to turn one", SpecialCellType.ConveyerBelt, "level/cells/belt-straight");
        tiles[^1].Tile.AddPicture("level/cells/belt-straight-arrows");
        AddSpecial(GridToolTypes.GridPadlock, "Padlocks; click again to number one and its key", SpecialCellType.Padlock, "level/obstacles/padlock");
        AddSpecial(GridToolTypes.GridKey, "Keys, for plain pieces", SpecialCellType.PadlockKey, "level/obstacles/key");
        AddPiece(GridToolTypes.NoBubble, "Clears: first the piece, then what lies under it", () => new(BubbleColor.NoColor, BubbleType.Nothing));
        // ShowTools leaves out pieces of type Nothing, so this picture isn't painted over.
        tiles[^1].Tile.Picture = Art.Find("interface/icons/trash");
        // Has to wait until the tiles, the clear button and its question exist, since ShowTools
        // uses them all.
        EquipTool(tiles[0].Tool);
    }

    protected override void Show(EditedLevel level) => ShowTools();

    private void ShowTools()
    {
        // Choosing a tool or showing a level comes through here, so a question left open can't be
        // confirmed by a click made much later.
        question.Forget();
        clear.Text = "none";
        foreach (var (tile, tool) in tiles)
        {
            tile.IsChosen = tool == EquipedTool;
            if (tool is SpecificBubbleTool { Piece: { Type: not BubbleType.Nothing } piece, Hits: var hits })
            {
                tile.Picture = PieceArt.Find(piece, hits);
            }
        }
    }

    /// <summary>In an upright window rows fill pages, which are swiped.</summary>
    private void BeginRow(string title, bool newPage = false)
    {
        if (pages != null)
        {
            // On pages, a row that doesn't ask for a new page gets no title; its tiles simply
            // continue the row before. In a wide window newPage has no effect.
            if (!newPage)
            {
                return;
            }

            page = new UiNode("page", pages.Content) { Size = Sheet.Size };
            place = default;
        }

        // The first title stands at 16 and its tiles at 60. If they fit one line, the next title
        // follows at 60 plus the tile size plus 18.
        place = new(EditorLook.Margin, place == default ? 16 : place.Y + EditorLook.TileSize + 18);
        EditorLook.Title(page, title, place.X, place.Y);
        place.Y += 44;
    }

    /// <summary>
    /// The piece is made once here for its first picture, with the close icon where PieceArt has
    /// none. The tool keeps the function, not this piece.
    /// </summary>
    private void AddPiece(GridToolTypes type, string hint, Func<BubbleTypeWithColor> piece, int hits = 1) =>
        AddTool(new SpecificBubbleTool(type, hint, piece, hits), PieceArt.Find(piece(), hits) ?? Art.Find("interface/icons/close"));

    private void AddSpecial(GridToolTypes type, string hint, SpecialCellType under, string picture) =>
        AddTool(new GridSpecialCellTool(type, hint, under), Art.Find(picture));

    private void AddTool(IGridTool tool, Sprite? picture)
    {
        var tile = Tile.Build(page, tool.Hint, TakePlace(), new(EditorLook.TileSize), picture, () => EquipTool(tool));
        tiles.Add((tile, tool));
        if (pages != null)
        {
            tile.Node.Add(new ScrollableDragDropItem
            {
                Scrollable = pages,
                DragDropRoot = (UiNode)Sheet.Parent!,
                Picture = () => tile.Picture,
                DragDropThreshold = 50,
            });
        }
    }

    /// <summary>Swiped round and round. Pieces can also be dragged from them onto the board.</summary>
    private EndlessSwipeList BuildPages()
    {
        // List cells and pages both have the size of the sheet, so each swipe step fits one page.
        // The markers belong to the sheet instead, and stay put while the pages move.
        var window = new UiNode("window", Sheet).Stretch();
        window.Add<ClipArea>();
        window.Add<TapZone>();
        var list = window.Add(new EndlessSwipeList { Content = new UiNode("pages", window).Stretch(), Cellsize = Sheet.Size, Endless = true });
        var markers = EditorLook.Place(Sheet, "markers", new(Sheet.Width / 2 - 100, 14), new(200, 30));
        Sheet.Add(new SwipeListController { SwipeList = list, PageMarkers = markers });
        return list;
    }

    /// <summary>
    /// Commands aren't added to the tiles, so they can't become the tool in hand or be dragged.
    /// </summary>
    private Tile AddCommand(string text, Action command)
    {
        var tile = Tile.Build(page, text, TakePlace(), new(EditorLook.TileSize), picture: null, command);
        tile.Text = text;
        return tile;
    }

    private Vector2 TakePlace()
    {
        const float Step = EditorLook.TileSize + EditorLook.Gap;
        // Checked before the place is taken: a tile that would reach past the right edge starts a
        // new line at the margin, while one that ends exactly there still fits.
        if (place.X + EditorLook.TileSize > Sheet.Width)
        {
            place = new(EditorLook.Margin, place.Y + Step);
        }

        var taken = place;
        place.X += Step;
        return taken;
    }
}
