/*
 * Celebrates a win with a sound and a row of coloured bursts. Once services are registered,
 * StartFirework is tied to the game's win event; it starts the sound and the coroutine
 * LightRockets, which spreads the bursts over time. Both particle systems are set up in Created
 * and wait there until the coroutine emits from them, so Created has to run first.
 */
using System.Collections;

namespace Pelorin.BubbleMinigame;

/// <summary>The feast after a win.</summary>
public sealed class FireworkService : Component, IService
{
    private const int Rockets = 9;
    private const int SparksPerRocket = 44;
    private const float FirstRocketDelay = 0.25f;

    private readonly ParticleSystem flashes = new()
    {
        Lifetime = 0.35f, Speed = 0, Size = 5, Growth = (0.3f, 1),
        ColorOverLife = new Gradient(Color.White, Color.White).WithAlpha((0, 0.9f), (1, 0)),
    };

    private readonly ParticleSystem sparks = new()
    {
        Lifetime = new(0.7f, 1.3f), Speed = new(6.5f, 8.5f), Size = new(0.35f, 0.8f), Angle = new(0, 90), Spin = new(-180, 180),
        Gravity = 0.35f, Drag = 2.4f, Growth = (1, 0.1f), GrowthEase = Ease.InQuad,
        ColorOverLife = new Gradient(Color.White, Color.White).WithAlpha((0, 1), (0.6f, 1), (1, 0)),
    };

    public void OnAllRegistered() => ServiceManager.GetService<GameService>().OnWonDetected += StartFirework;

    public void StartFirework()
    {
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.Fireworks, SoundBus.SFX, 1, playDelayed: 0.5f);
        Run(LightRockets());
    }

    protected override void Created()
    {
        Add(flashes, "soft-dot");
        Add(sparks, "spark", "twinkle", "star");
    }

    private IEnumerator LightRockets()
    {
        yield return Wait.Seconds(FirstRocketDelay);
        // Read once after the delay, so that all rockets of a run share one area. Places keep 15%
        // away from the sides and lie between 45% and 90% of its height.
        var sky = Camera.Main!.VisibleArea;
        for (var i = 0; i < Rockets; i++)
        {
            var place = sky.Min + sky.Size * new Vector2(Runtime.Random.Range(0.15f, 0.85f), Runtime.Random.Range(0.45f, 0.9f));
            var color = BubbleColorHelper.PickBright();
            flashes.Emit(1, place, color);
            sparks.Emit(SparksPerRocket, place, color);
            // Whole-number division: 44 / 3 gives 14 white sparks on top of the 44 coloured ones.
            sparks.Emit(SparksPerRocket / 3, place, Color.White, force: 0.55f);
            yield return Wait.Seconds(Runtime.Random.Range(0.18f, 0.42f));
        }
    }

    private void Add(ParticleSystem system, params ReadOnlySpan<string> pictures)
    {
        system.Sprites = Art.FindEffects(pictures);
        // Particles come from the Emit calls alone.
        system.PlaysWhenActivated = false;
        system.Layer = Layer.SecondUI;
        system.Order = 15;
        new Node("fireworks", Node).Add(system);
    }
}
