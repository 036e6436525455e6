namespace Vostrel.Modules.PopupModule;

public sealed partial class PopupModule
{
    public bool AutoClosePopupsOnEsc { get; set; } = true;

    /// <summary>Whether the back key asks about leaving the game when there is no popup to close.</summary>
    public bool UseCloseGamePopup { get; set; }

    /// <summary>What it asks with, if this game has such a popup.</summary>
    public NodeTemplate? CloseGamePopup { get; set; }

    public int CloseAppPopupMinLayer { get; set; } = 1;

    /// <summary>Who is asked about leaving and presses the back key again, leaves.</summary>
    public bool CloseAppWhenPressingEscOrBackIfCloseAppPopupIsOpen { get; set; }

    public void Update()
    {
        if (!AutoClosePopupsOnEsc || !Runtime.Input.WentDown(Key.Escape))
        {
            return;
        }

        if (CurrentPopup != null)
        {
            CloseCurrentPopup();
            if (CurrentPopup is ICloseGamePopup && CloseAppWhenPressingEscOrBackIfCloseAppPopupIsOpen)
            {
                Runtime.Quit();
            }
        }
        else if (UseCloseGamePopup && CloseGamePopup != null)
        {
            AskToCloseGame(CloseGamePopup);
        }
    }

    private void AskToCloseGame(NodeTemplate template)
    {
        var question = (ICloseGamePopup)OpenPopup(template, null, Math.Max(CloseAppPopupMinLayer, CurrentMaxLayer + 1));
        question.EventCloseGame -= CloseGame;
        question.EventCloseGame += CloseGame;
    }

    private static void CloseGame(IPopup popup) => Runtime.Quit();
}
