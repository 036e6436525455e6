namespace Vostrel.Engine;

/// <summary>Components that were activated and whose "started" is still to come.</summary>
internal sealed class StartQueue
{
    private List<Component> waiting = [];
    private List<Component> running = [];

    public void Add(Component component) => waiting.Add(component);

    public void Run()
    {
        if (waiting.Count == 0)
        {
            return;
        }

        (waiting, running) = (running, waiting);
        foreach (var component in running)
        {
            component.RunStarted();
        }

        running.Clear();
    }
}
