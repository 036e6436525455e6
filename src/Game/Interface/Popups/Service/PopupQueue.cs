namespace Pelorin.Manager.Popup.Enqueue;

/// <summary>Popups that wait until the player has closed all others. They open one after the other, oldest first.</summary>
public sealed class PopupQueue(PLPopupService popups)
{
    private readonly Queue<(Type PopupType, Action Open)> requests = [];

    public int Count => requests.Count;

    public bool Contains(Type popupType)
    {
        foreach (var request in requests)
        {
            if (request.PopupType == popupType)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>At once where nothing is in the way.</summary>
    public void EnqueueOpenPopup(Type popupType, Action open)
    {
        if (popups.HasOpenOrPendingPopups())
        {
            Add(popupType, open);
        }
        else
        {
            open();
        }
    }

    public void Add(Type popupType, Action open)
    {
        requests.Enqueue((popupType, open));
        popups.GetModule().RefreshShades();
    }

    /// <summary>A request that comes to nothing does not keep the others waiting.</summary>
    public void OpenNext()
    {
        while (!popups.HasOpenOrLoadingPopups() && requests.TryDequeue(out var request))
        {
            try
            {
                request.Open();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"opening {request.PopupType.Name}");
            }
        }
    }

    public void Clear()
    {
        requests.Clear();
        popups.GetModule().RefreshShades();
    }
}
