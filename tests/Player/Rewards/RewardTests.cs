/*
 * Checks how rewards are built from loosely written JSON, listed, multiplied, written back and
 * granted to the wallet and to the stores of chests, items and heroes. Each test has its own game
 * in a fresh folder, in which gold (res2) begins at 60 and wood (res4) at 40. Apply pays what
 * there is room for, keeps the rest in the reward and tells its callbacks whether all of it was
 * granted, so the same reward can be applied again later. Two small classes at the end hold back
 * the landing of coins, so that a second grant can come in between.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Tests.Player.Rewards;

public sealed class RewardTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    public RewardTests()
    {
        game = new(folder.path, 1_700_000_000);
    }

    private IRewardBuilder builder => game.Get<IRewardBuilder>();
    private ICurrencyRepository wallet => game.Get<ICurrencyRepository>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_granted_reward_is_there_after_a_restart()
    {
        // The texts are merged into one reward and the null among them is passed over. "gold" and
        // "res2" name the same currency, so 50 and 5 add up to 55. Of the two chests only the one
        // with a probability above 0 can be chosen, which makes the result certain.
        builder
            .BuildFrom([
                """{"currency":{"gold":50},"lootboxes":[{"chests":[{"id":"IRON_CHEST","probability":0},{"id":"GOLD_CHEST","probability":7}]}]}""",
                null,
                "{inventories:[{'id':'BEE_VEIL','amount':2}],'heroes':[{'id':'ORLEN','level':3},{'id':'WREN','level':1}],'currency':{'res2':5}}",
            ])
            .Apply(null, ignoreLimits: false, null, null);
        // The frame has to end and the first game has to close before a second one opens the same
        // folder, because the second knows only what was saved there.
        game.EndFrame();
        game.Dispose();
        using WindowlessGame next = new(folder.path, 1_700_000_000);
        Assert.Equal(60 + 55, next.Get<ICurrencyRepository>().GetCurrencyAmount("res2"));
        Assert.Equal("GOLD_CHEST", next.Get<ILootboxesRepository>().GetPendingLootboxAt(0).id);
        Assert.Equal(2, next.Get<IInventoryRepository>().GetInventory("BEE_VEIL")!.quantity);
        Assert.Equal(3, next.Get<IHeroesRepository>().GetHeroBy("ORLEN")!.currentLevel);
    }

    [Fact]
    public void A_reward_is_listed_with_each_kind_of_chest_once()
    {
        // Doubled braces stand for single ones in an interpolated string; only the id is filled
        // in.
        string Chest(string id) => $"{{'chests':[{{'id':'{id}','probability':1}}]}}";
        IReward reward = builder.BuildFrom([
            $"{{'heroes':[{{'id':'ORLEN','level':3}}],'lootboxes':[{Chest("GOLD_CHEST")},{Chest("WOOD_CHEST")},{Chest("GOLD_CHEST")}],'currency':{{'gold':100}}}}",
        ]);
        IRewardInfo info = game.Get<IRewardInfoBuilder>().BuildFor(reward, RewardInfoPurpose.Default);
        // The list goes by kind, currency, then chests, then heroes, though the text names the
        // hero first. Both gold chests share one entry with the amount 2, while the amount of a
        // hero is the level.
        Assert.Equal(
            [("res2", 100), ("GOLD_CHEST", 2), ("WOOD_CHEST", 1), ("ORLEN", 3)],
            Enumerable.Range(0, info.rewardsTotal).Select(i => (info.GetRewardId(i), info.GetRewardAmountAt(i)))
        );
        // The same order as a line of text: currencies and chests get a number and a picture, the
        // hero only a name.
        Assert.Equal(
            """<nobr>100 <sprite="currencies" index=0></nobr>, <nobr>2 <sprite="lootboxes" index=3></nobr>, <nobr>1 <sprite="lootboxes" index=0></nobr>, Orlen""",
            info.GetRewardsTextList()
        );
    }

    [Fact]
    public void What_has_no_room_stays_in_the_reward_until_there_is_some()
    {
        IReward reward = builder.BuildFrom(["{'currency':{'wood':300,'gold':7}}"]); // there is room for 300, and 40 are there
        List<bool> told = [];
        // 260 of the 300 wood fit beside the 40, so 40 stay in the reward. The 7 gold are paid in
        // full and leave it. Both callbacks hear false, since something remains.
        reward.Apply(null, ignoreLimits: false, told.Add, told.Add);
        Assert.Equal([false, false], told);
        Assert.Equal("{'currency':{'res4':40}}", builder.Serialize(reward));
        // With the store still full this grant changes nothing and tells its one callback false.
        reward.Apply(null, ignoreLimits: false, told.Add, null);
        Assert.Equal(300, wallet.GetCurrencyAmount("res4"));
        wallet.PayBill(UniversalBill.Parse("wood:100", ""));
        // Paying 100 made room, so the last 40 go in: 300 - 100 + 40 = 240. Gold ends at 60 + 7 =
        // 67, which shows that the repeated grants did not pay it again.
        reward.Apply(null, ignoreLimits: false, told.Add, told.Add);
        Assert.Equal([false, false, false, true, true], told);
        Assert.Equal((240, 67), (wallet.GetCurrencyAmount("res4"), wallet.GetCurrencyAmount("res2")));
    }

    [Fact]
    public void A_reward_that_is_granted_again_before_its_coins_have_landed_pays_once()
    {
        LateAnimator coins = new();
        // The collector is put together by hand to give it the late animator; the other parts are
        // those of the game.
        ResourcesCollector collector = new(
            wallet,
            coins,
            game.Get<IInterpreter>(),
            game.Get<IResourcesStorageCapacityProvider>(),
            null,
            game.dialogs
        );
        UniversalIncome income = UniversalIncome.Of("res4", 300);
        Reward reward = new(collector, game.Get<ILootboxesRepository>(), game.Get<IInventoryRepository>(), game.Get<IHeroesUnlocker>())
        {
            income = income,
        };
        // The other tests pass null here. With a provider of effects the coins can fly, and the
        // reward is granted again while the first ones are still in the air.
        reward.Apply(new FlyingCoins(), ignoreLimits: false, null, null);
        wallet.PayBill(UniversalBill.Parse("wood:100", ""));
        reward.Apply(new FlyingCoins(), ignoreLimits: false, null, null);
        coins.Land();
        Assert.Null(reward.income);
        // 40 + 300 - 100 = 240, so the two grants together paid the 300 exactly once. A second
        // payment of the same coins would show as a higher amount.
        Assert.Equal(240, wallet.GetCurrencyAmount("res4"));
    }

    /// <summary>A battle has no metagame around it: nobody could close a message there.</summary>
    [Fact]
    public void A_reward_of_a_battle_pays_quietly()
    {
        game.services.Clear(GameData.Metagame);
        IReward reward = builder.BuildFrom(["{'currency':{'wood':300}}"]);
        List<bool> told = [];
        reward.Apply(null, ignoreLimits: false, told.Add, told.Add);
        Assert.Equal([false, false], told);
        // Wood is split as it is in the city: 260 fill the store up to 300 and 40 stay in the
        // reward.
        Assert.Equal((300, "{'currency':{'res4':40}}"), (wallet.GetCurrencyAmount("res4"), builder.Serialize(reward)));
        Assert.Empty(game.dialogs.messages);
    }

    [Fact]
    public void A_written_reward_reads_the_same()
    {
        // Already in the form that Serialize writes, with its mixture of quotes and bare names, so
        // it can be compared letter by letter. The two equal chests stay two entries.
        const string text =
            """{'currency':{'res1':100,'res4':7},'lootboxes':[{'chests':[{'id':'WOOD_CHEST','probability':100}]},{'chests':[{'id':'WOOD_CHEST','probability':100}]}],inventories:[{"id": "BEE_VEIL", "amount": 2}],heroes:[{"id": "ORLEN", "level": 3}]}""";
        Assert.Equal(text, builder.Serialize(builder.BuildFrom([text])));
        IReward doubled = builder.BuildFrom([text]);
        // Currencies, chests and items are doubled, but the level of a hero is not an amount and
        // stays 3.
        doubled.Multiply(2);
        Assert.Equal(
            (200, 4, 4, 3),
            (
                doubled.income!.GetCurrencyAmount("res1"),
                doubled.lootboxes!.lootboxesTotal,
                doubled.inventories!.GetInventoryAmountAt(0),
                doubled.heroes!.GetHeroLevelAt(0)
            )
        );
    }

    [Fact]
    public void The_rest_of_a_faulty_reward_is_granted()
    {
        IReward reward = builder.BuildFrom([
            "{currency:{gold:3,sand:5,wood:-7,ore:99999999999},inventories:[{id:'NOTHING',amount:1}],lootboxes:[{chests:[{id:'NOWHERE',probability:1}]}]}",
        ]);
        Assert.Equal("{'currency':{'res2':3}}", builder.Serialize(reward));
        // One error for each part left out: the unknown currency, the negative amount, the amount
        // too large for an int, the unknown item and the unknown chest. Only the 3 gold are left.
        Assert.Equal(5, LoggedErrors.Take().Count);
        // Other faults stop the whole build. The names of the sections are case-sensitive, and a
        // lootbox in which no chest has a probability above 0 offers nothing to choose.
        Assert.Equal(
            "Invalid reward type: Currency.",
            Assert.Throws<ArgumentException>(() => builder.BuildFrom(["{Currency:{}}"])).Message
        );
        Assert.Equal(
            "Cannot select lootbox for reward.",
            Assert.Throws<ArgumentException>(() => builder.BuildFrom(["{lootboxes:[{chests:[{id:'GOLD_CHEST',probability:0}]}]}"])).Message
        );
    }

    [Fact]
    public void A_mystic_chest_owes_its_gold_until_it_is_paid()
    {
        ILootboxesRepository chests = game.Get<ILootboxesRepository>();
        IMysticLootboxesStorage notes = game.Get<IMysticLootboxesStorage>();
        // Opening a chest notes its gold as owed, and granting that income takes it off the note.
        // After both are opened and the first is paid, just the amount of the second is owed.
        IIncome first = chests.OpenLootbox("MYSTIC_CHEST").income!,
            second = chests.OpenLootbox("MYSTIC_CHEST").income!;
        builder.BuildFrom(first, null, null, null, null).Apply(null, ignoreLimits: true, null, null);
        Assert.Equal(second.GetCurrencyAmount("res2"), notes.GetOwedBonus("res2"));
        OwedBonus.PayAll(notes, wallet);
        // The second call must find nothing left to pay, or the sum below would hold the second
        // chest twice.
        OwedBonus.PayAll(notes, wallet);
        Assert.Equal(60 + first.GetCurrencyAmount("res2") + second.GetCurrencyAmount("res2"), wallet.GetCurrencyAmount("res2"));
    }

    private sealed class FlyingCoins : IApplyRewardEffectParametersProvider
    {
        public IRewardItemEffectsParametersConfig GetItemApplyEffectConfig(string itemId) =>
            new RewardItemEffectsParametersConfig(default, null, 1);
    }

    private sealed class LateAnimator : IResourceCollectAnimator
    {
        /// <summary>
        /// Callbacks of all flights are joined here, and a null one adds nothing. Land runs them
        /// together but doesn't forget them, so a second call would run them again.
        /// </summary>
        private Action? landed;

        public void Land() => landed?.Invoke();

        public void ShowWithCurrencyId(
            string currencyId,
            Sprite? fromSprite,
            Vector3 from,
            float particlesScale,
            int count,
            bool blockInput,
            Action? finishCallback
        ) => landed += finishCallback;

        public void ShowWithCurrencyId(
            string currencyId,
            Sprite? fromSprite,
            Vector3 from,
            Vector3 to,
            float particlesScale,
            int count,
            bool blockInput,
            Action? finishCallback
        ) => landed += finishCallback;
    }
}
