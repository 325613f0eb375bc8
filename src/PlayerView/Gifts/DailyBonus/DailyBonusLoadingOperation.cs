/*
 * Assembles the daily gifts while the game loads. Perform builds the model on a repository of
 * gifts, then registers the controller and the model for the city builder. CreateRepository
 * supplies the function that turns a day of the calendar into a DailyBonus, with its reward,
 * header, number and picture. The number and the picture are chosen separately, so for a mixed
 * reward they can speak of different things.
 */
using System.Globalization;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

public sealed class DailyBonusLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// Used for both sides of a chest's picture; other pictures are created without a size.
    /// </summary>
    private const int ChestSize = 190;

    public override IEnumerator Perform()
    {
        DailyBonusComponentsLocator locator = new();
        DailyBonusModel model = new(
            CreateRepository(locator),
            servicesProvider.Require<IDailyBonusStatusProvider>(),
            servicesProvider.Require<IDailyBonusStatistics>(),
            servicesProvider.Require<IAnalyticsTracker>(),
            servicesProvider.Require<IAudioPlayer>(),
            servicesProvider.Require<NewsQueue>(),
            servicesProvider.Require<IGameStarter>()
        );
        // The controller subscribes to the model in its constructor, so both have to be built on
        // the same model instance.
        servicesProvider.Register(
            new DailyBonusController(new DailyBonusViewLoader(locator.viewLocation, servicesProvider), model),
            GameData.CityBuilder
        );
        servicesProvider.Register(model, GameData.CityBuilder);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // All is registered before this wait, which gives the game a frame before the next loading
        // step.
        yield return Wait.EndOfFrame;
    }

    private DailyBonusesRepository CreateRepository(DailyBonusComponentsLocator locator)
    {
        IDailyBonusConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IDailyBonusConfig>("")!;
        IRewardBuilder builder = servicesProvider.Require<IRewardBuilder>();
        ILootboxesSpritesProvider chests = servicesProvider.Require<ILootboxesSpritesProvider>();
        ICurrencyRepository currencies = servicesProvider.Require<ICurrencyRepository>();
        // All sprites at this location are loaded together; the coin stacks in PictureOf are
        // looked up here by name.
        SpritesSheet icons = new(
            servicesProvider
                .Require<IAssetsProvider>(locator.spriteAtlasLocation.bundle)
                .LoadAllAssets<Sprite>(locator.spriteAtlasLocation.path)
        );
        // The day counts from zero while the player sees it from one. With 14 days, day 13 gets
        // the final header and the number "14". The number is written with the invariant culture,
        // so the player's locale doesn't alter it.
        return new(icons, config.totalDays, day =>
        {
            IReward reward = builder.BuildFrom([config.GetDay(day).reward]);
            return new DailyBonus(
                day == config.totalDays - 1 ? "dailybonus/ID_FINAL_DAY_HEADER" : "dailybonus/ID_DAY_HEADER",
                config.GetDay(day).nameId,
                NumberOf(reward),
                (day + 1).ToString(CultureInfo.InvariantCulture),
                PictureOf(reward, icons, chests, currencies),
                reward
            );
        });
    }

    // Beside a chest the money's amount is shown: that there is one chest can be seen.
    private static int NumberOf(IReward reward) =>
        reward.income?.currenciesMix.FirstOrDefault() is { } currency ? reward.income.GetCurrencyAmount(currency)
        : reward.lootboxes is { lootboxesTotal: > 0 } boxes ? boxes.lootboxesTotal
        : -1;

    // One picture stands for the whole reward.
    private static SpriteDailyBonusIconResource PictureOf(
        IReward reward,
        SpritesSheet icons,
        ILootboxesSpritesProvider chests,
        ICurrencyRepository currencies
    )
    {
        // A chest goes before money. For a chest with 100 gold this gives the chest's picture
        // while NumberOf gives 100. Of several chests, the first one's type decides.
        if (reward.lootboxes is { lootboxesTotal: > 0 } boxes)
            return new(chests.GetLootboxSprite(boxes.GetLootboxTypeAt(0), IconPurpose.ShopPackIcon), ChestSize, ChestSize);
        // With neither a chest nor money the picture stays empty, and NumberOf gives -1 as there
        // is nothing to count.
        if (reward.income?.currenciesMix.FirstOrDefault() is not { } currency)
            return new(sprite: null);
        // Silver and gold have their own stacks in this window's sheet; other currencies use their
        // common pack icon.
        Sprite? money = currency switch
        {
            CurrencyIds.Silver => icons.GetSpriteBy("silver_coins_stack"),
            CurrencyIds.Gold => icons.GetSpriteBy("gold_coins_stack"),
            _ => currencies.GetCurrencySprite(currency, IconPurpose.CoinsPackIcon),
        };
        return new(money);
    }

    /// <summary>
    /// Keeps the reward beside its ready-made texts and picture, so the model can tell from it
    /// whether the day holds a chest.
    /// </summary>
    public sealed record DailyBonus(
        string headerId,
        string nameId,
        int amount,
        string index,
        IDailyBonusIconResource iconResource,
        IReward reward
    ) : IDailyBonus;
}

/// <summary>
/// Keeps both asset locations in one place, since Perform needs the view's and CreateRepository the
/// sprites'.
/// </summary>
public sealed class DailyBonusComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator viewLocation => new("Metagame/UI/Widgets/DailyBonusWidget");
    public ComponentLocator spriteAtlasLocation => new("Metagame/Sprites/UI/daily_bonus");
}

public sealed class DailyBonusViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IDailyBonusView>(location, servicesProvider, GameData.CityBuilder),
        IDailyBonusViewLoader;
