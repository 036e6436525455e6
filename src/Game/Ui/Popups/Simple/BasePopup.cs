using Vostrel.Modules.PopupModule;

namespace Vostrel.Services.Popups;

/// <summary>A popup whose texts and buttons are all in its data.</summary>
public abstract partial class BasePopup<TData> : PopupBase<TData> where TData : BasePopupData
{
    /// <summary>The player closed it, rather than the game.</summary>
    public event Action<IPopup>? EventOnClickedClose;

    public override void OnClickClose()
    {
        if (IsOpen && !Data.Uncloseable)
        {
            EventOnClickedClose?.Invoke(this);
            base.OnClickClose();
        }
    }

    protected override void OnBeforeOpen()
    {
        headerText.Text = Data.Header;
        descriptionText.Text = Data.Description;
        closeButton.Node.Active = !Data.Uncloseable;
        buttons.Card.DestroyChildren();
        foreach (var pair in Data.Buttons.Chunk(2))
        {
            var row = buttons.AddRow();
            Array.ForEach(pair, data => BuildButton(row, data));
        }
    }
}
