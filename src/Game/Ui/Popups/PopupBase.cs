/*
 * Gives popups a common component base, whose close handler does nothing until overridden.
 */
using Vostrel.Modules.PopupModule;

namespace Pelorin.UI.Popups;

public abstract class PopupBase : Component
{
    public virtual void OnClickClose()
    {
    }
}

public abstract class PopupBase<TData> : PopupBase where TData : class, IPopupData;
