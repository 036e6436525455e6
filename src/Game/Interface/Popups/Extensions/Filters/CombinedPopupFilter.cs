using System.Collections.ObjectModel;

namespace Pelorin.Manager.Popup.Validation;

/// <summary>Lets through what all of its filters let through.</summary>
public sealed class CombinedPopupFilter : Collection<IPopupFilter>, IPopupFilter
{
    public bool Valid(Type popupType, IPopupData? popupData) => this.All(filter => filter.Valid(popupType, popupData));
}
