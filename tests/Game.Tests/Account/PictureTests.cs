/*
 * Loads pictures through the game's web request handler from a network of canned answers, and
 * checks that success and failure each reach their own callback.
 */
namespace Pelorin.Tests.Savegame;

public sealed class PictureTests : IDisposable
{
    private readonly Machine machine = new()
    {
        Network = new SmallWeb(new()
        {
            ["http://pictures.test/dot.png"] = new(200, SmallWeb.Dot),
            ["http://pictures.test/none.png"] = new(404, []),
        }),
    };

    public void Dispose() => machine.Dispose();

    [Fact]
    public void PicturesComeFromAnyServer()
    {
        machine.StartServices();
        var answers = new List<int>();
        var requests = ServiceManager.GetService<SavegameService>().WebRequestHandler;
        // Both callbacks fill one list: a picture adds its width, here 1, and a failure adds its
        // status, here 404.
        requests.GetTexture("http://pictures.test/dot.png", picture => answers.Add(picture.Width), answers.Add);
        machine.StepUntil(() => answers.Count == 1);
        requests.GetTexture("http://pictures.test/none.png", picture => answers.Add(picture.Width), answers.Add);
        machine.StepUntil(() => answers.Count == 2);
        Assert.Equal([1, 404], answers);
    }
}
