/*
 * An empty component that counts as a service through its interface alone.
 */
namespace Assets.Scripts.Manager;

public sealed class PaymentEventHelperService : Component, IService;
