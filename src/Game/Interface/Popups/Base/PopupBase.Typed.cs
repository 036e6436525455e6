namespace Pelorin.UI.Popups;

/// <summary>A popup that needs to be told what to show.</summary>
public abstract class PopupBase<TData> : PopupBase where TData : class, IPopupData
{
    public TData Data { get; private set; } = null!;

    protected virtual bool AllowNullData => false;

    public override void OnOpen(IPopupData? data)
    {
        if (data is not (null or TData))
        {
            throw new ArgumentException($"Invalid popup data type\nexpected:{typeof(TData).FullName} got:{data.GetType().FullName}");
        }

        if (!AllowNullData)
        {
            ArgumentNullException.ThrowIfNull(data);
        }

        Data = (TData)data!;
        base.OnOpen(data);
    }

    /// <summary>Shows a popup that has closed once more, where it was and with the same data.</summary>
    public void Reopen() => ServiceManager.GetService<PLPopupService>().GetModule().OpenPopupInstance(this, Data, Layer ?? 0);

    /// <summary>Other data for a popup that is already open.</summary>
    protected void SetData(TData data) => Data = data;
}
