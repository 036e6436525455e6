/*
 * Records when a buff began and its length; both ends count, so 60 seconds still include second
 * 60.
 */
namespace Pelorin.Manager;

/// <param name="Duration">Seconds.</param>
public readonly record struct BuffActivation(BuffType Type, DateTime ActivationDate, int Duration)
{
    public bool RunsAt(DateTime time) => ActivationDate <= time && time <= ActivationDate.AddSeconds(Duration);
}
