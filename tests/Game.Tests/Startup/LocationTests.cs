/*
 * Tests how the location service counts playing time and moves between places. The second test
 * builds a bare host with three scenes, each marked by a sign, and registers a small location
 * service over them. Go performs a change and waits for its arrival, and Signs then tells from the
 * nodes which scenes are loaded.
 */
namespace Pelorin.Tests.Framework;

public sealed class LocationTests
{
    private enum Place
    {
        Core = 0,
        Garden = 1,
        Pond = 2,
        Cellar = 10,
        /// <summary>
        /// No scene is defined under this name, so going there has to fail.
        /// </summary>
        Nowhere = 3,
    }

    [Fact]
    public void TheTimeInTheGameIsCountedFromTheSecondStartOn()
    {
        using var machine = new Machine();
        machine.StartServices();
        var locations = ServiceManager.GetService<PLLocationService>();
        Assert.Null(locations.CurrentLocationData);
        machine.StepSeconds(1);
        machine.Quit();

        machine.StartServices();
        machine.StepSeconds(10);
        machine.Quit();
        machine.StartServices();
        // The second run alone lasted ten seconds. The range leaves room for the time that
        // starting takes.
        Assert.InRange(ServiceManager.GetService<PLLocationService>().TimePlayed, 10, 20);
    }

    [Fact]
    public void ThePlayerGoesToAndFroBetweenPlacesAndIntoTheRoomsInside()
    {
        var host = new HeadlessHost();
        foreach (var (name, number) in new[] { ("Garden", 1), ("Pond", 2), ("Cellar", 3) })
        {
            host.Runtime.Scenes.Define(number, name, scene => scene.Add(new Node($"{name} sign")));
        }

        var node = new Node("services").Spawn();
        // The services' node must outlive the scene changes that the test sets off.
        node.KeepAcrossScenes();
        ServiceManager.Register(node.Add<LoadingService>());
        var places = ServiceManager.Register(node.Add<Places>());
        ServiceManager.OnRegisteredAll();

        Go(() => places.ChangeLocation(Place.Garden));
        Assert.Equal(["Garden"], Signs());
        Assert.InRange(TestClock.UtcNow - places.CurrentLocationData!.LastTimestamp, TimeSpan.Zero, TimeSpan.FromDays(1));
        // The name is found in spite of its small initial.
        Go(() => places.TryChangeLocation("pond"));
        Assert.Equal(["Pond"], Signs());
        Assert.Equal(Place.Garden, places.PreviousGameLocation);

        // A place without a scene leads back to where the player was.
        var visited = new List<Place>();
        places.EventLocationChanged += visited.Add;
        Go(() => places.ChangeLocation(Place.Nowhere));
        // Listeners hear of the place where the player ends up, not of the one that was asked for.
        Assert.Equal([Place.Pond], visited);

        Go(() => places.ChangeLocation(Place.Garden));
        var sign = host.Runtime.FindNode("Garden sign");

        Go(() => places.ChangeLocation(Place.Cellar));
        Assert.Equal(["Cellar", "Garden"], Signs());
        Assert.True(places.IsPlayerCurrentlyInLocation(Place.Garden));
        Go(places.LeaveIndoorLocation);
        Assert.Equal(["Garden"], Signs());
        // The very same node is still there, so the garden stayed loaded during the visit to the
        // cellar instead of being built again.
        Assert.Same(sign, host.Runtime.FindNode("Garden sign"));
        Assert.True(places.LocationAlreadyLoaded);

        // Straight into the cellar, by way of the garden around it.
        Go(() => places.ChangeLocation(Place.Pond));
        Go(() => places.ChangeLocation(Place.Cellar));
        Assert.Equal(["Cellar", "Garden"], Signs());
        // An unknown name throws at once. Nothing would arrive, so the call doesn't go through Go.
        Assert.Throws<ArgumentException>(() => places.TryChangeLocation("moon"));

        void Go(Action leave)
        {
            var hasArrived = false;
            // Attached before leaving, so that an arrival within the call counts too. Handlers of
            // earlier calls stay attached, but they set only their own flags.
            places.EventLoadingComplete += () => hasArrived = true;
            leave();
            host.Step(100);
            Assert.True(hasArrived);
        }
    }

    /// <summary>
    /// The names come in a fixed order, whatever the order of loading was.
    /// </summary>
    private static IEnumerable<string> Signs() => new[] { "Cellar", "Garden", "Pond" }
        .Where(name => Runtime.Current.FindNode($"{name} sign") != null);

    private sealed class Places : GenericGameLocationService<Place>
    {
        protected override Place ValueCore => Place.Core;

        protected override Place? ValueIndoorCore => Place.Cellar;

        protected override Place DefaultLocation => Place.Garden;

        protected override string CoreSceneName => SceneNames.Loading;

        /// <summary>
        /// Scene names equal the names of the places, which is why the test defines its scenes as
        /// Garden, Pond and Cellar.
        /// </summary>
        protected override string GetSceneName(Place location) => location.ToString();

        protected override LocationController CreateController(Place location) => new Empty();
    }

    private sealed class Empty : LocationController
    {
        public override void RegisterServices()
        {
        }
    }
}
