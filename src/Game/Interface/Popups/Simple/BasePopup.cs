namespace Vostrel.Services.Popups;

/// <summary>A popup whose texts and buttons are all in its data.</summary>
public abstract partial class BasePopup<TData> : PopupBase<TData> where TData : BasePopupData
{
    /// <summary>The player closed it, rather than the game.</summary>
    public event Action<IPopup>? EventOnClickedClose;

    /// <summary>One that is open already shows the new data instead.</summary>
    public override void OnOpen(IPopupData? data)
    {
        if (data is TData other && (IsOpening || IsOpen))
        {
            SetData(other);
            OnBeforeOpen();
            return;
        }

        base.OnOpen(data);
    }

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
