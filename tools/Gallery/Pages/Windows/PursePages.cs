/*
 * Opens the game's windows about money, chests, gifts and payment through the services of a
 * running game, not by building their views. A page first puts the profile into the state it
 * needs, then asks a service for the window, then runs the stage so that the window has time to
 * appear. PursePage holds the shared steps: Give fills the purse, and Click presses a button once
 * it exists.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Chests;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Storehouse;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A window about the player's money or property, as the game itself opens it.</summary>
public abstract class PursePage(string pageName) : GamePage
{
    public override string name => pageName;

    /// <summary>
    /// Writes the reward as JSON text and applies it at once, past the limits. Each chest becomes a
    /// lootbox of its own with probability 100, so an id named twice is given twice; with no chests
    /// the list of lootboxes stays empty.
    /// </summary>
    protected static void Give(int silver, int gold, params string[] chests)
    {
        IRewardBuilder rewards = services.Require<IRewardBuilder>();
        string boxes = string.Join(',', chests.Select(chest => $"{{'chests':[{{'id':'{chest}','probability':100}}]}}"));
        rewards
            .BuildFrom([$"{{'currency':{{'silver':{silver},'gold':{gold}}},'lootboxes':[{boxes}]}}"])
            .Apply(new RewardApplyWithoutEffectsParametersConfig(), ignoreLimits: true, null, null);
    }

    /// <summary>
    /// Waits for the button to exist, then .4 seconds more before the press, and .4 seconds after
    /// it for the answer to begin.
    /// </summary>
    protected static void Click(Stage stage, string key)
    {
        RunUntil(stage, () => stage.FindButtons(key).Any());
        stage.Run(.4f);
        stage.Click(key);
        stage.Run(.4f);
    }
}

public sealed class ChestsPage() : PursePage("chests")
{
    protected override void Play(Stage stage)
    {
        stage.Run(1); // nobody asks about chests any more on arriving
        Give(0, 0, "WOOD_CHEST", "WOOD_CHEST", "IRON_CHEST", "SILVER_CHEST", "GOLD_CHEST", "MYSTIC_CHEST");
        services.Require<ILootboxesList>().ShowAvailableLootboxes(null);
        stage.Run(1);
    }
}

public sealed class ChestInfoPage() : PursePage("chest-info")
{
    protected override void Play(Stage stage)
    {
        Give(0, 0, "IRON_CHEST");
        services.Require<Viruzurive.PlayerView.Chests.Waiting.ILootboxesModel>().ShowLootboxTypeInfo(LootboxType.Iron);
        stage.Run(1);
    }
}

public sealed class RewardPage() : PursePage("reward")
{
    protected override void Play(Stage stage)
    {
        // The reward is only offered here: nothing presses the button, so the window stays open
        // with its chest and currencies.
        services
            .Require<IRewardsModel>()
            .ActivateFor(
                services
                    .Require<IRewardBuilder>()
                    .BuildFrom([
                        "{'currency':{'silver':450,'gold':12,'wood':60},'lootboxes':[{'chests':[{'id':'GOLD_CHEST','probability':1}]}]}",
                    ]),
                Placement.None,
                ""
            );
        stage.Run(1);
    }
}

/// <summary>A reward that has just been taken, while its icons fly to their counters.</summary>
public sealed class RewardTakenPage() : PursePage("reward-taken")
{
    protected override void Play(Stage stage)
    {
        services
            .Require<IRewardsModel>()
            .ActivateFor(
                services.Require<IRewardBuilder>().BuildFrom(["{'currency':{'silver':450,'gold':12,'wood':60}}"]),
                Placement.None,
                ""
            );
        // Click returns .4 seconds after the press; a longer run would give the icons time to
        // land.
        Click(stage, "ui/ID_TAKE");
    }
}

public sealed class StoresPage() : PursePage("stores")
{
    protected override void Play(Stage stage)
    {
        // Comes before Activate, so that the window opens with these amounts.
        Give(1500, 20);
        services.Require<IResourcesController>().Activate();
        stage.Run(1);
    }
}

public sealed class DailyGiftPage() : PursePage("daily-gift")
{
    protected override void Play(Stage stage)
    {
        // The right side is read before either value is written, so the last gift moves back by 24
        // * 3600 = 86,400 from its stored time. ResetCheck has to follow this change and precede
        // Activate, so that the window works with the new values.
        IDailyBonusStorage taken = services.Require<IDailyBonusStorage>();
        (taken.lastDayNumber, taken.lastTakeTime) = (2, taken.lastTakeTime - 24 * 3600);
        services.Require<IDailyBonusStatusProvider>().ResetCheck();
        services.Require<IDailyBonusController>().Activate(null);
        stage.Run(1.2f);
    }
}

/// <summary>The question how to pay for something that can be paid in two ways.</summary>
public sealed class PaymentPage() : PursePage("payment")
{
    protected override void Play(Stage stage)
    {
        services.Require<IInGamePaymentTransaction>().PerformPayment(new Haste(services.Require<ICurrencyRepository>()), null);
        stage.Run(1);
    }

    /// <summary>
    /// A made-up purchase for 25 silver that is both the payment and the content of its window, so
    /// viewContent returns the object itself.
    /// </summary>
    private sealed class Haste(ICurrencyRepository wallet) : IInGamePayment, IInGamePaymentViewContent
    {
        /// <summary>
        /// The price never changes, so handlers are dropped instead of kept.
        /// </summary>
        public event PaymentInfoChangedDelegate OnPaymentChanged
        {
            add { }
            remove { }
        }

        /// <summary>
        /// Uses currencyAmount, so the bill and the price on show stay equal; the currency name is
        /// written out separately in bill, currency and currencyIcon.
        /// </summary>
        public IBill bill => UniversalBill.Of("silver", currencyAmount);

        public bool hasViewContent => true;
        public Placement adsPlacement => Placement.HealHero;
        public IInGamePaymentViewContent viewContent => this;
        public string paymentDescription => Localization.Loc("samples/ID_QUEST_1");
        public int currencyAmount => 25;
        public string currency => "silver";
        public Sprite? currencyIcon => wallet.GetCurrencySprite("silver", IconPurpose.BuyRequestPrice);
        public bool adsMethodSupported => true;
        public bool dynamicMessageText => false;

        /// <summary>
        /// Accepts each method but None, which together with adsMethodSupported puts both ways of
        /// paying on offer.
        /// </summary>
        public bool SupportMethod(InGamePaymentMethodType type) => type != InGamePaymentMethodType.None;

        public void Release() { }
    }
}
