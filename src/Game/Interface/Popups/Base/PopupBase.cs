namespace Pelorin.UI.Popups;

/// <summary>
/// A popup of the game. It builds what it shows once, in <see cref="BuildLayout"/>, fills it anew each time in
/// <see cref="OnBeforeOpen"/>, and is reused after it has closed. If it needs room on the screen, or the player's coins in
/// sight, it says so with <see cref="HiddenInClinic"/> and <see cref="ShowsCurrencies"/>: the rest happens by itself.
/// </summary>
public abstract partial class PopupBase : Component, IAnimatedPopup
{
    private AnimationMachine? animator;
    private LayerBlocker? blocker;
    private List<IPopupHandler> handlers = [];

    /// <summary>The opening has come to the point where the buttons jump in.</summary>
    public event Action? EventOpenButtons;

    public event Action<IPopup>? EventOpened;

    public event Action<IPopup>? EventClosing;

    public event Action<IPopup>? EventClosed;

    public PopupState State { get; private set; }

    public int? Layer { get; set; }

    public bool IsInitialized { get; private set; }

    /// <summary>The player has just asked for it, and can use it at once. What comes by itself has to be noticed first.</summary>
    public bool IsExpected { get; internal set; }

    public bool IsClosed => State == PopupState.Closed;

    public bool IsOpening => State == PopupState.Opening;

    public bool IsOpen => State == PopupState.Open;

    public bool IsClosing => State == PopupState.Closing;

    /// <summary>Whether a tap beside the popup closes it.</summary>
    public virtual bool CloseOnBlockerClick => false;

    public virtual bool CloseOnBackButton => true;

    /// <summary>What leaves the screen in the clinic while the popup is there, such as <see cref="ClinicBars.SideMenu"/>.</summary>
    public virtual ClinicBars HiddenInClinic => ClinicBars.None;

    /// <summary>Whether the player's coins and diamonds stay bright meanwhile; in a level they take the place of its own numbers.</summary>
    public virtual bool ShowsCurrencies => false;

    /// <summary>It opens another popup as soon as it has gone. Until then the game stays dark.</summary>
    public virtual bool GivesWay => false;

    /// <summary>Where it leads: happens once, as soon as it can no longer be seen.</summary>
    protected Action? WhenClosed { get; set; }

    private static PLAudioService Sounds => ServiceManager.GetService<PLAudioService>();

    protected internal abstract void BuildLayout(PopupFrame frame);

    /// <summary>Before it opens for the first time.</summary>
    protected virtual void Initialize()
    {
    }

    protected virtual void OnBeforeOpen()
    {
    }

    /// <summary>It has its place among all that is drawn.</summary>
    protected virtual void OnCanvasSortingSetupDone()
    {
    }

    protected virtual void OnAfterOpen()
    {
    }

    protected virtual void OnBeforeClose()
    {
    }

    /// <summary>It can no longer be seen: the time to go elsewhere.</summary>
    protected virtual void OnAfterClose()
    {
    }
}
