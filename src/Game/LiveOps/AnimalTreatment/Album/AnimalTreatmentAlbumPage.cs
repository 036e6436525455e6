namespace Pelorin.AnimalTreatment;

/// <summary>A page of the album, with arrows to the pages beside it. In a wide window its halves lie side by side.</summary>
public abstract class AnimalTreatmentAlbumPage
{
    protected const float Spacing = 28;

    private AnimalTreatmentAlbumPopup albumPopup = null!;

    protected AnimalTreatmentAlbumPage(PopupFrame book, int id)
    {
        Id = id;
        FirstHalf = book.AddColumn(Spacing);

        // Where both halves lie on one page, the second follows like another row.
        FirstHalf.Card.Get<VerticalGroup>()!.Margins = new(0, Spacing - PopupFrame.Spacing, 0, 0);
        book.TurnPage();
        SecondHalf = book.AddColumn(Spacing);
        book.TurnPage();
    }

    /// <summary>Its place in the album.</summary>
    public int Id { get; }

    public bool IsShown
    {
        set => FirstHalf.Card.Active = SecondHalf.Card.Active = value;
    }

    /// <summary>Its pictures stand in rows that go on in the second half.</summary>
    protected virtual bool HasRows => false;

    protected PopupSection FirstHalf { get; }

    protected PopupSection SecondHalf { get; }

    /// <summary>Fills the page with what is so now.</summary>
    public virtual void Setup(AnimalTreatmentAlbumPopup popup)
    {
        albumPopup = popup;
        FirstHalf.Card.GetInAncestors<CardPages>()!.AreLevel = HasRows;
    }

    /// <summary>The player looks at something else.</summary>
    public virtual void Leave()
    {
    }

    public virtual bool ContainsId(int animalTreatmentId) => false;

    protected Button AddArrow(PopupSection row, string direction, Action turn)
    {
        var button = row.Looks.RoundButton(ButtonColor.Teal).Build(row.Card, direction, new(120));
        Icon.AddTo(button.Face, "arrow-" + direction, inset: 8);
        PLButton.AddTo(button);
        button.Clicked += turn;
        button.Clicked += PlayTurnPageSound;
        return button;
    }

    protected void ShowNextPage() => albumPopup.ShowNextPage(Id);

    protected void ShowPreviousPage() => albumPopup.ShowPreviousPage(Id);

    private static void PlayTurnPageSound() =>
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.TurnPage, SoundBus.UI, volume: 1, PitchState.Cents);
}
