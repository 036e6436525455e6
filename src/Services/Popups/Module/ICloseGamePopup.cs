namespace Vostrel.Modules.PopupModule;

/// <summary>Asks whether to leave the game.</summary>
public interface ICloseGamePopup : IPopup
{
    event Action<IPopup>? EventCloseGame;
}
