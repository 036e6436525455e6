/*
 * Lets a small server send letters to a player and checks what the account holds afterwards. The
 * tests enter the clinic, note the balances, let time pass and then compare. ReceiverOf builds a
 * server that sends the same letters with each answer, even after they were confirmed, so the game
 * itself must see to it that a gift counts once. The last test uses a server that forgets
 * confirmed letters and also changes the savegame while the game runs.
 */
using System.Text.Json.Nodes;

namespace Pelorin.Tests.LiveOps;

public sealed class GiftTests
{
    /// <summary>What nobody knows hides nothing else, and no gift is so large that the game breaks.</summary>
    [Fact]
    public void WhatTheSupportSendsArrivesOnceAndInItsOwnWords()
    {
        // Letters 1 and 4 cannot be used, one for its unknown type and one because its items are a
        // text and not a list. Letter 2 mixes good entries with an unknown item, a null and a
        // broken amount, which must not spoil the rest.
        using var player = ReceiverOf("""
            [
                { "id": "1", "type": "DinnerIsReady", "data": {} },
                { "id": "2", "type": "InventoryChanged", "data": {
                    "header": "Sorry!", "message": "That was our fault.", "added_items": [
                        { "itemIdentifier": "com.vostrel.pelorin.letter_coins", "amount": 2 },
                        { "itemIdentifier": "com.vostrel.pelorin.elephant", "amount": 1 },
                        null,
                        { "itemIdentifier": "com.vostrel.pelorin.letter_coins", "amount": 1.5 },
                        { "itemIdentifier": "com.vostrel.pelorin.boosterbox_1", "amount": 1000000 } ],
                    "removed_items": [ { "amount": 1.5 } ] } },
                { "id": "3", "type": "PaymentReceivedTeamPay", "data": { "payment": { "coins": 500 } } },
                { "id": "4", "type": "InventoryChanged", "data": { "added_items": "all" } }
            ]
            """);
        player.Enter(1);
        var account = Machine.Account;
        // Noted before time passes, so that only what arrives during the stay makes a difference.
        var (coins, diamonds, hammers) = (account.GetPlayerCoins(), account.GetPlayerDiamonds(), account.GetAvailableBoosters(BoosterType.Hammer));
        player.Stay(seconds: 100);

        // One entry, although the server offers the letters again and again. The payment adds its
        // diamonds without a letter of its own.
        Assert.Equal(["1 Sorry!"], player.Arrived);
        // Two coin letters bring 150 each, and the one with amount 1.5 brings nothing. Of the
        // million booster boxes only 1000 hammers arrive, which is the limit for a gift.
        Assert.Equal(
            (coins + 300, diamonds + 500, hammers + 1000),
            (account.GetPlayerCoins(), account.GetPlayerDiamonds(), account.GetAvailableBoosters(BoosterType.Hammer)));
    }

    [Fact]
    public void AGiftOfManyThingsIsWholeAndAFullPurseStaysFull()
    {
        var items = string.Join(',', Enumerable.Repeat("""{ "itemIdentifier": "com.vostrel.pelorin.letter_coins", "amount": 1 }""", 30));
        // With two dollar signs only doubled braces insert a value, and single ones remain part of
        // the JSON.
        using var player = ReceiverOf($$"""
            [
                { "id": "1", "type": "GuildChatReload", "data": {} },
                { "id": "2", "type": "InventoryChanged", "data": { "header": "Thanks!", "added_items": [{{items}}] } },
                { "id": "3", "type": "PaymentReceivedTeamPay", "data": { "payment": { "coins": {{int.MaxValue}} } } }
            ]
            """);
        player.Enter(1);
        // Subscribed after entering, when the service exists. The handler throws at the first
        // letter, and the two behind it must arrive all the same.
        ServiceManager.GetService<SavegameNotificationService>().EventReceivedNotification += notification =>
        {
            if (notification is GuildChatReloadNotification)
            {
                throw new InvalidOperationException("Nobody can handle this one.");
            }
        };
        var account = Machine.Account;
        var (coins, diamonds) = (account.GetPlayerCoins(), account.GetPlayerDiamonds());
        player.Stay(seconds: 100);

        // 30 entries of 150 make 4500, so none of the many may be dropped.
        Assert.Equal(coins + 30 * 150, account.GetPlayerCoins());
        // Adding int.MaxValue to an existing balance would overflow and turn negative. The result
        // must lie above the old balance and still below the largest int.
        Assert.InRange(account.GetPlayerDiamonds(), diamonds + 1, int.MaxValue - 1);
    }

    /// <summary>Whoever repairs a savegame may send something along. Given first, it would be saved over the repair.</summary>
    [Fact]
    public void AGiftComesOnTopOfWhatTheSupportHasChanged()
    {
        var server = new SmallServer();
        // Shared by the test, which adds letters, and the answers below, which send and remove
        // them.
        var news = new JsonArray();
        // Cloned because a JSON node can have only one parent, and news must stay as it is while
        // the answer is sent.
        server.Answers["/api/savegame/notifications"] = _ => new() { ["notifications"] = news.DeepClone() };
        server.Answers["/api/savegame/notifications/delivered/list"] = body =>
        {
            var delivered = body["notifications"]!.AsArray();
            // The game confirms a letter under "nid", while the letter itself carries the same
            // value as "id".
            news.RemoveAll(item => delivered.Any(known => (string)known!["nid"]! == (string)item!["id"]!));
            return new() { ["deliveredNotifications"] = delivered.DeepClone() };
        };
        using var player = new LetterPlayer(levels: 3, server, SmallServer.Settings);
        player.Enter(1);
        // Gives the game time to settle with the untouched savegame, so that the change below
        // meets a running game.
        player.Stay(seconds: 5);

        server.Blobs["PlayerCoins"] = 5000;
        news.Add(JsonNode.Parse("""
            { "id": "1", "type": "InventoryChanged", "data": {
                "header": "Sorry!", "added_items": [ { "itemIdentifier": "com.vostrel.pelorin.letter_coins", "amount": 2 } ] } }
            """));
        // Stands behind the gift on purpose: the game must reload first and give afterwards,
        // although the list says otherwise.
        news.Add(JsonNode.Parse("""{ "id": "2", "type": "SavegameEditedReloadNeeded", "data": {} }"""));
        player.Stay(seconds: 100);

        // The 5000 set on the server plus 2 times 150 from the gift. A lost repair or a lost gift
        // would each give another sum.
        Assert.Equal(5300, Machine.Account.GetPlayerCoins());
        // An empty list shows that both letters were confirmed.
        Assert.Empty(news);
    }

    /// <summary>
    /// Expects a JSON array as text. It is parsed again for each answer, which gives each one nodes
    /// of its own, and whatever the game reports as delivered is confirmed unchanged.
    /// </summary>
    private static LetterPlayer ReceiverOf(string notifications)
    {
        var server = new SmallServer();
        server.Answers["/api/savegame/notifications"] = _ => new() { ["notifications"] = JsonNode.Parse(notifications) };
        server.Answers["/api/savegame/notifications/delivered/list"] = body => new()
        {
            ["deliveredNotifications"] = body["notifications"]!.DeepClone(),
        };
        return new(levels: 3, server, SmallServer.Settings);
    }
}
