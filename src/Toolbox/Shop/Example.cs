/*
 * Offers three fixed items through a payment module and logs how each purchase ends. Started finds
 * the module or creates it, registers it, gives it the items and ids, and initializes it; Purchase
 * then only turns an index into a package id. The module field is null until Started has run, so
 * no valid index may be bought before that.
 */
namespace Vostrel.Modules.Payment.Example;

/// <summary>Shows how a game without a payment service uses the module: put it on a node and call <see cref="Purchase"/>.</summary>
public sealed class Example : Component
{
    private static readonly PaymentItem[] Items =
    [
        new() { PackageId = "com.vostrel.package01", Value = 20, BonusValue = 10, Tier = "1" },
        new() { PackageId = "com.vostrel.package02", Value = 40, BonusValue = 15, Tier = "2" },
        new() { PackageId = "com.vostrel.package03", Value = 100, BonusValue = 30, Tier = "3" },
    ];

    private PaymentModule module = null!;

    public void Purchase(int index)
    {
        // An index outside 0 to 2 is ignored without a message.
        if (index >= 0 && index < Items.Length)
        {
            module.Purchase(Items[index].PackageId);
        }
    }

    protected override void Started()
    {
        module = Runtime.Find<PaymentModule>() ?? new Node(nameof(PaymentModule)).Spawn().Add(new PaymentModule());
        module.Node.KeepAcrossScenes();
        ModuleManager.RegisterModule<IPaymentModule>(module);
        module.SetPaymentItems(Items);
        module.SetGameId(101);
        module.SetPlayerId(1);
        module.OnUserCanceled += static () => Log.Info("User canceled payment");
        module.OnError += static message => Log.Error($"Error occurred: {message}");
        module.OnPaymentSuccessfully += static definition => Log.Info($"Bought {definition.Identifier}");
        // Comes last, so that the items, the ids and the handlers are in place before the module
        // begins its work.
        module.Initialize();
    }

    protected override void Destroyed() => ModuleManager.UnregisterAllModules();
}
