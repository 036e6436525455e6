namespace Pelorin.UI.TabSystem;

public delegate void TabChangedCallback(int oldIndex, int newIndex);

/// <summary>
/// Knows which of several tabs is selected. Its owner decides what follows: it lets <see cref="SetHeadersOnChanged"/>,
/// <see cref="SetBodiesOnChanged"/> or something of its own hear of <see cref="EventTabChanged"/>.
/// </summary>
public sealed class TabController<THeader, TBody>
    where THeader : ITabHeader
    where TBody : ITabBody
{
    private const int None = -1;

    private readonly List<(THeader Header, TBody Body)> tabs = [];

    public event TabChangedCallback? EventTabChanged;

    /// <summary>-1 for none. Setting it tells nobody.</summary>
    public int SelectedTabIndex { get; set; } = None;

    public int TabCount => tabs.Count;

    public THeader GetHeader(int index) => tabs[index].Header;

    public TBody GetBody(int index) => tabs[index].Body;

    public void AddTab(THeader header, TBody body)
    {
        header.SetActive(false);
        body.SetActive(false);
        tabs.Add((header, body));
    }

    /// <summary>Leaves what was shown as it is, and tells nobody.</summary>
    public void ClearTabs()
    {
        tabs.Clear();
        SelectedTabIndex = None;
    }

    public void SelectTab(int index)
    {
        if (index != SelectedTabIndex)
        {
            var old = SelectedTabIndex;
            SelectedTabIndex = index;
            EventTabChanged?.Invoke(old, index);
        }
    }

    public void SetHeadersOnChanged(int oldIndex, int newIndex)
    {
        if (oldIndex >= 0)
        {
            tabs[oldIndex].Header.SetActive(false);
        }

        if (newIndex >= 0)
        {
            tabs[newIndex].Header.SetActive(true);
        }
    }

    public void SetBodiesOnChanged(int oldIndex, int newIndex)
    {
        if (oldIndex >= 0)
        {
            tabs[oldIndex].Body.SetActive(false);
        }

        if (newIndex >= 0)
        {
            tabs[newIndex].Body.SetActive(true);
        }
    }
}
