namespace Pelorin.AnimalTreatment;

/// <summary>A page of the album, with arrows to the pages beside it.</summary>
public abstract class AnimalTreatmentAlbumPage
{
    private AnimalTreatmentAlbumPopup albumPopup = null!;

    protected AnimalTreatmentAlbumPage(PopupSection book, int id)
    {
        Id = id;
        Page = book.AddColumn(spacing: 28);
    }

    /// <summary>Its place in the album.</summary>
    public int Id { get; }

    public bool IsShown
    {
        set => Page.Card.Active = value;
    }

    protected PopupSection Page { get; }

    /// <summary>Fills the page with what is so now.</summary>
    public virtual void Setup(AnimalTreatmentAlbumPopup popup) => albumPopup = popup;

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
