namespace Vostrel.Modules.PopupModule;

public sealed partial class PopupModule
{
    /// <param name="template">What builds the popup when none of its kind is free.</param>
    /// <param name="data">What it is to show.</param>
    /// <param name="layer">Left out: that of the highest open popup, or 0 for a popup that was shown before.</param>
    /// <param name="closeOthers">Takes away at once what is open on that layer, or everything if none is given.</param>
    /// <param name="requireClickBlocker">Whether the game below is darkened and out of reach.</param>
    public IPopup OpenPopup(
        NodeTemplate template, IPopupData? data, int? layer, bool closeOthers = false, bool requireClickBlocker = true)
    {
        if (closeOthers)
        {
            openedPopups.FindAll(popup => layer == null || popup.Layer == layer).ForEach(OnPopupClosed);
        }

        var popup = FindUnused(template);
        var number = layer ?? (popup == null ? CurrentMaxLayer : 0);
        popup ??= MakeInstance(template);
        OpenPopupInstance(popup, data, number, requireClickBlocker);
        return popup;
    }

    /// <summary>Shows one that was made before and is not open.</summary>
    public void OpenPopupInstance(IPopup instance, IPopupData? data, int layer, bool requireClickBlocker = true)
    {
        if (openedPopups.Contains(instance))
        {
            throw new InvalidOperationException($"{instance.Node.Name} is open already.");
        }

        instance.Node.Parent = ShowLayer(layer, requireClickBlocker).Node;
        instance.Node.MoveToFront();
        Open(instance, data, layer);
    }

    /// <summary>Has a popup ready before it is to be shown.</summary>
    public IPopup Prepare(NodeTemplate template) => FindUnused(template) ?? MakeInstance(template);

    private IPopup? FindUnused(NodeTemplate template)
    {
        foreach (var (origin, popup) in instances)
        {
            if (origin == template && !popup.Node.Active && !openedPopups.Contains(popup))
            {
                return popup;
            }
        }

        return null;
    }

    private IPopup MakeInstance(NodeTemplate template)
    {
        var node = template.Build();
        node.Active = false;
        var popup = node.Get<IPopup>() ?? throw new InvalidOperationException($"No popup component on {template.Key}!");
        popup.EventClosed += OnPopupClosed;
        if (popup is IAnimatedPopup animated)
        {
            animated.EventClosing += OnPopupClosing;
        }

        var last = instances.FindLastIndex(instance => instance.Template == template);
        instances.Insert(last < 0 ? instances.Count : last + 1, (template, popup));
        return popup;
    }

    private void Open(IPopup popup, IPopupData? data, int layer)
    {
        openedPopups.Add(popup);
        popup.Layer = layer;
        CurrentPopup = popup;
        CurrentMaxLayer = Math.Max(CurrentMaxLayer, layer);
        try
        {
            popup.Node.Active = true;
            popup.OnOpen(data);
        }
        catch
        {
            // What could not open must not lie over the game, unseen and in the way.
            TakeAway(popup);
            throw;
        }

        // Some popups find out while they open that there is nothing for them to show, and close again at once.
        if (openedPopups.Contains(popup))
        {
            RefreshShades();
            EventPopupOpened?.Invoke(popup);
        }
    }
}
