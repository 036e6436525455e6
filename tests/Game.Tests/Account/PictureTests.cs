namespace Pelorin.Tests.Savegame;

public sealed class PictureTests : IDisposable, IWebTransport
{
    private static readonly byte[] Dot = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==");

    private readonly Machine machine = new();

    public void Dispose() => machine.Dispose();

    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancellation) =>
        Task.FromResult(request.Address.EndsWith("dot.png") ? new WebAnswer(200, Dot) : new WebAnswer(404, []));

    [Fact]
    public void PicturesComeFromAnyServer()
    {
        machine.Network = this;
        machine.StartServices();
        var answers = new List<int>();
        var requests = ServiceManager.GetService<SavegameService>().WebRequestHandler;
        requests.GetTexture("http://pictures.test/dot.png", picture => answers.Add(picture.Width), answers.Add);
        machine.StepUntil(() => answers.Count == 1);
        requests.GetTexture("http://pictures.test/none.png", picture => answers.Add(picture.Width), answers.Add);
        machine.StepUntil(() => answers.Count == 2);
        Assert.Equal([1, 404], answers);
    }
}
