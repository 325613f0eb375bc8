/*
 * Feeds sales as JSON through the local server into a running game, and checks which of them
 * become active and what the player sees of them. The constructor brings the game into the city
 * and fixes the moment from which the tests reckon their dates. Sale builds one valid entry, which
 * a case may then spoil; Ask fetches the active sales directly, while Enter runs the two events of
 * entering the town and collects the windows they open. A MarketCalls added later answers in place
 * of the earlier one, which is how a test changes the offer halfway.
 */
using System.Text.Json.Nodes;
using Viruzurive.Player.City;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Sales;
using Viruzurive.Server;
using Viruzurive.Server.Calls;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class SalesTests : IDisposable
{
    /// <summary>
    /// As user_conditions this exact word lets any player in. Otherwise a JSON array is expected:
    /// an empty one lets him in too, but other text, such as "everybody", stops the sale.
    /// </summary>
    private const string Everybody = "all";

    private readonly FreshFolder folder = new();
    private readonly GameStage game;
    /// <summary>
    /// Read once, after the game has arrived in the city. The dates sent and the hours computed
    /// from the replies must use the same moment, or the sales couldn't be told apart by their
    /// hour.
    /// </summary>
    private readonly int now;

    public SalesTests()
    {
        // The preferences are filled before the game starts, so it finds the lessons learnt, the
        // market built and the starter pack entered when it loads them.
        game = new(folder.path, toCity: true, before: preferences =>
        {
            TutorialStorage.LearnAll(preferences);
            preferences.SetInMap("collection_buildings", "Market_GL", "1");
            preferences.SetInMap("collection_shop", "PPW_ID_STARTER_PACK", "1");
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Arrive();
        now = game.Services.Require<IClock>().gameTime;
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>Each sale ends at a different hour, by which the test recognises it.</summary>
    [Fact]
    public void A_sale_runs_in_its_time_and_for_whom_it_is_meant()
    {
        // With the level as both min and max, a case shows that the two bounds are inclusive. The
        // zone is the distance from game time to local time, by which the case with use_local_time
        // shifts its dates.
        int level = game.Services.Require<ICityLevelProvider>().currentCityLevel,
            zone = game.Services.Require<IClock>().localGameTime - now;
        // This purchase is what the pack_purchased cases rest on: having bought ID_AIR_PACK opens
        // a sale of ID_FIRE_PACK, but not one of ID_AIR_PACK itself.
        game.Services.Require<IShopStorage>().IncreasePacksPurchases("ID_AIR_PACK");
        (bool Runs, string Conditions, int Start, Action<JsonObject>? Change)[] sales =
        [
            (true, Everybody, -5, null),
            (false, Everybody, 60, null),
            (false, Everybody, -5, sale => sale["date_end"] = now),
            (true, Everybody, -5, sale =>
                (sale["use_local_time"], sale["date_start"], sale["date_end"]) = (true, now + zone - 5, (int)sale["date_end"]! + zone)
            ),
            (true, "[]", -5, null),
            (true, $$"""[{"type":"city_level","min":{{level}},"max":{{level}}}]""", -5, null),
            (false, $$"""[{"type":"city_level","min":{{level + 1}},"max":99}]""", -5, null),
            (false, $$"""[{"type":"city_level","min":0,"max":99},{"type":"map_achieved","maps":"2,3"}]""", -5, null),
            (true, """[{"type":"map_achieved","maps":"3,1"},{"type":"moon","phase":"full"}]""", -5, null),
            (false, """[{"type":"build","bid":"Market","time":0}]""", -5, null),
            (true, """[{"type":"currency","cid":"res2","min":0,"max":999999}]""", -5, null),
            (false, """[{"type":"currency","cid":"res2","min":999999,"max":9999999}]""", -5, null),
            (true, """[{"type":"pack_purchased","purchased_pack":"ID_AIR_PACK","sale_pack":"ID_FIRE_PACK"}]""", -5, null),
            (false, """[{"type":"pack_purchased","purchased_pack":"ID_AIR_PACK","sale_pack":"ID_AIR_PACK"}]""", -5, null),
            (false, """[{"type":"city_level","min":0}]""", -5, null),
            (false, "everybody", -5, null),
            (false, Everybody, -5, static sale => sale["product_type"] = "houses"),
            (false, Everybody, -5, static sale => sale["discount"] = "much"),
            (false, Everybody, -5, static sale => sale.Remove("products_list")),
            (true, Everybody, -5, null),
        ];
        JsonArray answer =
        [
            .. sales.Select(
                (sale, i) =>
                {
                    // The position in the table becomes the length in hours, so the first sale
                    // ends after 1 hour and the last after 20. The change comes afterwards,
                    // because it may read or overwrite what Sale has written.
                    JsonObject one = Sale("coins", "GOLD_POT", i + 1, sale.Conditions, sale.Start);
                    sale.Change?.Invoke(one);
                    return (JsonNode)one;
                }
            ),
        ];
        // Hours 1, 4, 5, 6, 9, 11, 13 and 20 must come back, in this order. Hour 4 was sent in
        // local time and still has to end at now + 4 * 3600 in game time. Hour 9 holds a condition
        // of unknown type, which doesn't stop a sale, whereas one unmet condition among several
        // does, as in hour 8. Hour 20 is sound and follows five broken entries, so a bad entry
        // must not cost those after it.
        Assert.Equal(
            Enumerable.Range(1, sales.Length).Where(hour => sales[hour - 1].Runs),
            Ask(answer.ToJsonString()).Select(sale => (int)Math.Round((sale.endTime - now) / 3600.0))
        );
        // Even an unreadable answer has to reach the callback with an empty list; without a call
        // Ask would go on waiting. Afterwards no wait dialog may be left open.
        foreach (string nonsense in (string[])["", "{}", "null", "[7]", "<html>"])
            Assert.Empty(Ask(nonsense));
        Assert.False(game.Services.Require<IWaitDialog>().isOpened);
    }

    [Fact]
    public void A_new_sale_is_told_once_with_its_shop_and_its_label_stays_until_it_ends()
    {
        game.Services.Require<LocalGameServer>()
            .Add(
                new MarketCalls(new JsonArray(Sale("coins", "GOLD_POT,GOLD_CART", 1), Sale("packs", "ID_STARTER_PACK", 1)).ToJsonString())
            );
        Assert.Equal(["MessageDialog", "CoinsView", "PacksShopView"], Enter());
        // The server still sends the same two sales, so silence here means that they are
        // remembered as told, not that they have gone.
        Assert.Empty(Enter());
        SaleLabelView[] labels = [.. game.Stage.world.scenes.FindAll<SaleLabelView>()];
        Assert.NotEmpty(labels);
        Assert.All(labels, static label => Assert.True(label.sceneObject.active));

        game.Services.Require<ICoinsController>().Activate("GOLD_POT");
        CoinsPackPanel pot = ((Widget)game.Top(1))
            .sceneObject.FindAll<CoinsPackPanel>()
            .Single(static panel => panel.sceneObject.name == "GOLD_POT");
        Assert.True(pot.saleActive);
        // From here on the server answers without the two sales. The labels found earlier are kept
        // and looked at again, since they must be switched off, not merely be missing from a new
        // search.
        game.Services.Require<LocalGameServer>().Add(new MarketCalls());
        game.Top(0).Close();
        game.Run(1);
        Assert.Empty(Enter());
        Assert.All(labels, static label => Assert.False(label.sceneObject.active));
        // The shop is opened a second time before the same panel is asked again, so a sale mark
        // left over from the first opening would be noticed.
        game.Services.Require<ICoinsController>().Activate("GOLD_POT");
        game.Run(1);
        Assert.False(pot.saleActive);
    }

    private IReadOnlyList<ISale> Ask(string answer)
    {
        // Null means that no answer has come yet. An empty list is a valid answer and ends the
        // waiting.
        IReadOnlyList<ISale>? received = null;
        game.Services.Require<LocalGameServer>().Add(new MarketCalls(answer));
        game.Services.Require<ISalesProvider>().GetActiveSales(sales => received = sales);
        game.RunUntil(() => received is not null);
        return received!;
    }

    /// <summary>Runs the events that update sales whenever the player enters the town.</summary>
    /// <returns>The windows that opened; they have been closed again.</returns>
    private List<string> Enter()
    {
        List<string> seen = [];
        bool isOver = false;
        IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
        ClearSalesAutoEvent clear = new(widgets, game.Services.Require<ICoinsController>(), game.Services.Require<IPacksShopController>());
        SalesAutoEvent ask = new(
            widgets,
            game.Services.Require<ISalesProvider>(),
            game.Services.Require<ISalesDecorations>(),
            game.Services.Require<ITutorialStorage>()
        );
        // Clearing comes first and asking starts in its callback, so old sales are gone before new
        // ones are shown. The loop below ends when the second event reports that it is done.
        clear.Run(() => ask.Run(() => isOver = true));
        while (!isOver)
        {
            // The town itself and the wait dialog don't count as windows and must not be closed.
            // This branch runs nothing itself, so the game has to move on through the call of Top.
            if (game.Top(1) is IMetagameView or WaitDialog)
                continue;
            seen.Add(game.Top(0).GetType().Name);
            game.Top(0).Close();
            game.Run(.5f);
        }
        return seen;
    }

    /// <summary>
    /// By default the sale began five seconds ago and is therefore running. The id joins type and
    /// hours, such as "coins1" and "packs1", so it stays distinct as long as no two sales of one
    /// type share their hours.
    /// </summary>
    private JsonObject Sale(string type, string products, int hours, string conditions = Everybody, int start = -5) =>
        new()
        {
            ["product_type"] = type,
            ["sale_id"] = $"{type}{hours}",
            ["date_start"] = now + start,
            ["date_end"] = now + hours * 3600,
            ["use_local_time"] = false,
            ["products_list"] = products,
            ["discount"] = 1,
            ["user_conditions"] = conditions,
        };
}
