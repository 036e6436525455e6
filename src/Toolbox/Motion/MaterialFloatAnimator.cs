namespace Pelorin.Utility.Animators;

/// <summary>Changes a number, such as the blur of a picture. The curve may lead beyond the ends.</summary>
public sealed class MaterialFloatAnimator : BaseAnimator
{
    public required Action<float> Value { get; init; }

    public float StartValue { get; set; }

    public float EndValue { get; set; }

    protected override void Sample(float sample) => Value(StartValue + (EndValue - StartValue) * sample);
}
