namespace Vostrel.Modules.PopupModule;

public sealed partial class PopupModule
{
    private const int OrdersPerLayer = 50;

    /// <summary>The picture that darkens the game below popups. Asked for with the first one, so that no start waits for it.</summary>
    public Func<Sprite?>? FindDarkness { get; set; }

    /// <summary>Whether another popup opens as soon as the last one has gone. Who changes that calls <see cref="RefreshShades"/>.</summary>
    public Func<bool>? IsNextWaiting { get; set; }

    /// <summary>Gives each popup on a layer, and the layer's blocker, a place of its own among all that is drawn.</summary>
    public void SortLayer(int number, Layer drawnOn)
    {
        var order = PopupRoot.Get<ScreenCanvas>()!.Order + number * OrdersPerLayer;
        foreach (var child in layers[number].Node.Children)
        {
            if (child.Active)
            {
                var group = child.GetOrAdd<SortingGroup>();
                group.IsLifted = true;
                group.Layer = drawnOn;
                group.Order = order++;
            }
        }
    }

    /// <summary>Keeps taps from the game while a popup is still on its way.</summary>
    public void ShowLayerBlocker(int layer) => ShowLayer(layer, requireClickBlocker: true);

    /// <summary>It stays as long as there are popups on its layer.</summary>
    public void HideLayerBlocker(int layer)
    {
        if (!openedPopups.Exists(popup => popup.Layer == layer))
        {
            layers[layer].Blocker.Node.Active = false;
        }
    }

    private PopupLayer ShowLayer(int number, bool requireClickBlocker)
    {
        if (!layers.TryGetValue(number, out var layer))
        {
            layers.Add(number, layer = MakeLayer(number));
        }

        if (requireClickBlocker)
        {
            layer.Blocker.Node.Active = true;
        }

        return layer;
    }

    private PopupLayer MakeLayer(int number)
    {
        var node = new UiNode($"Layer{number:00}", PopupRoot).Stretch();
        node.SiblingIndex = layers.Keys.Count(other => other < number);
        return node.Add(new PopupLayer { Blocker = LayerBlocker.Build(node, FindDarkness?.Invoke()) });
    }

    /// <summary>The highest layer that is not about to go darkens everything below. The last one does so until the next popup comes.</summary>
    public void RefreshShades()
    {
        var staysDark = !openedPopups.Exists(IsLasting) && IsNextWaiting?.Invoke() == true;
        var isDark = false;
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            var (number, blocker) = (layers.Keys[i], layers.Values[i].Blocker);
            blocker.IsDark = !isDark && blocker.Node.Active
                && openedPopups.Exists(popup => popup.Layer == number && (staysDark || IsLasting(popup)));
            isDark |= blocker.IsDark;
        }
    }

    private static bool IsLasting(IPopup popup) => popup is not IAnimatedPopup { IsClosing: true };
}
