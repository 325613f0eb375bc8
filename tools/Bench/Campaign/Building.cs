/*
 * Ranks the houses that the town may build, builds the best ones that can be paid, and tells other
 * code how much money to leave for them. Go repeats Choose and Build until nothing more can be
 * started, and Hurry spends gold to finish what is under construction. Rank is the shared measure:
 * Choose sorts by it, and SavedFor uses it to decide which prices to set aside. Book and Calls ask
 * SavedFor and Spare before they spend anything.
 */
using Viruzurive.Core.Configs;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.City.Build;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Bench.Campaign;

/// <summary>Chooses and builds the houses that help the player most, and saves for them.</summary>
internal static class Building
{
    /// <summary>
    /// A lower rank means a more wanted house. Those below this limit are saved for, the others are
    /// built only if the money happens to be there.
    /// </summary>
    private const double Urgent = 3;
    private const int GoldInReserve = 30;

    public static void Go(Mayor player)
    {
        WindowlessGame game = player.game;
        IBuildActionModel model = game.Get<IBuildActionModel>();
        Hurry(game);
        // Chosen anew after each house, as the last one has changed the purse and perhaps what is
        // open.
        while (Choose(game, model) is { } house)
        {
            bool isStarted = false;
            model.Build(house, () => isStarted = true);
            // The callback has to have run before Build returns. Without this exit the same house
            // would be chosen again without end.
            if (!isStarted)
                return;
            player.Spend(.3);
            Hurry(game);
        }
    }

    /// <summary>The houses that the player could build if he had the money.</summary>
    public static IEnumerable<ICityBuilding> Open(WindowlessGame game, IBuildActionModel model) =>
        model.GetBuildings().Where(house => !model.IsBuildingBlocked(house) && model.HasEnoughCityLevelFor(house));

    /// <summary>How much of a currency the player has beyond what he saves for houses.</summary>
    public static int Spare(WindowlessGame game, string currency)
    {
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        string id = purse.GetCurrencyId(currency);
        // With the highest limit all open houses count, not just the urgent ones. The result can
        // be negative: with 500 in the purse and an open house for 800 it is -300.
        return purse.GetCurrencyAmount(id) - SavedFor(game, least: double.MaxValue).GetValueOrDefault(id);
    }

    /// <summary>The currencies that the player saves for something important, and how much of each.</summary>
    public static Dictionary<string, int> SavedFor(WindowlessGame game, double least = Urgent)
    {
        Dictionary<string, int> saved = [];
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        IBuildActionModel model = game.Get<IBuildActionModel>();
        foreach (ICityBuilding house in Open(game, model).Where(house => Rank(game, house) < least))
        foreach (string currency in house.nextGradeLevelUnlockPrice.currenciesNames)
        {
            string id = purse.GetCurrencyId(currency);
            // Keeps the highest price, not the sum: houses for 300 and 500 set 500 aside, enough
            // for either one but not for both.
            saved[id] = Math.Max(saved.GetValueOrDefault(id), house.nextGradeLevelUnlockPrice.GetCurrencyAmount(currency));
        }
        return saved;
    }

    /// <summary>
    /// Goes from the most wanted house to the least and returns the first that can be paid. An
    /// urgent one that can't be paid yet reserves the first currency of its price, so that lesser
    /// houses with the same first currency don't eat up the savings. Null means that it's better to
    /// wait.
    /// </summary>
    private static ICityBuilding? Choose(WindowlessGame game, IBuildActionModel model)
    {
        HashSet<string> kept = [];
        foreach (ICityBuilding house in Open(game, model).OrderBy(house => Rank(game, house)).ToArray())
        {
            string currency = house.nextGradeLevelUnlockPrice.currenciesNames.FirstOrDefault() ?? "";
            if (kept.Contains(currency) || model.GetRefusal(house) is not null)
                continue;
            if (model.HasEnoughResourcesFor(house))
                return house;
            if (Rank(game, house) < Urgent)
                kept.Add(currency);
        }
        return null;
    }

    /// <summary>
    /// Finishes constructions at once where this is cheap enough for the player's gold.
    /// </summary>
    private static void Hurry(WindowlessGame game)
    {
        ICityBuildingStructure houses = game.Get<ICityBuildingStructure>();
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        ConstructionHaste haste = new(
            houses,
            game.clock,
            game.Get<IConfigsRepository>().GetConfig<IGameConfig>("")!,
            game.Get<IInGamePaymentTransaction>()
        );
        // Copied first, because finishing a house changes the very state that the filter reads.
        foreach (string name in houses.buildingsNames.Where(name => houses.GetBuildingBy(name)!.inConstruction).ToArray())
        {
            int price = haste.GetPrice(name).GetCurrencyAmount(haste.currency);
            int gold = purse.GetCurrencyAmount(purse.GetCurrencyId(haste.currency));
            // Spends at most half of the gold and leaves at least 30: with 100 gold up to 50, with
            // 40 gold up to 10. What costs nothing is finished even when there is less gold than
            // the reserve. Gold is read again for each house, since the one before may have used
            // some.
            if (price <= Math.Min(gold / 2, gold - GoldInReserve) || price == 0)
                haste.Finish(name, null);
        }
    }

    /// <summary>
    /// The order of the arms matters: the first one takes "Heal" only while it isn't built, and the
    /// later one ranks its upgrades at 2. The needed town level, divided by a million, only breaks
    /// ties: of two houses with rank 1, the one that asks for town level 3 comes before the one for
    /// level 5.
    /// </summary>
    public static double Rank(WindowlessGame game, ICityBuilding house) =>
        house.name switch
        {
            "Heal" when house.currentGradeLevel == 0 => 0,
            "Tavern" or "Mage" or "Elf" or "Barrack" or "Tabernacle" or "Pyramid" => 1,
            "Store" => 1.2,
            _ when house.name.StartsWith("Statue", StringComparison.Ordinal) => IsInTheWay(game, house.name) ? .5 : 4,
            "Heal" => 2,
            "Market" or "Fire" => 2.4,
            "Tower" => 2.5,
            _ => 3.5,
        }
        + house.nextGradeLevelUnlockCityLevel / 1e6;

    /// <summary>Whether the statue's level stops one of its heroes from rising further, or soon will.</summary>
    private static bool IsInTheWay(WindowlessGame game, string statue)
    {
        IHeroesMaxLevelsProvider levels = game.Get<IHeroesMaxLevelsProvider>();
        // The margin of one level makes a statue urgent early: if the most is level 10, a hero who
        // has achieved 9 already counts.
        return game.Get<IHeroesRepository>()
            .unlockedUserHeroes.Any(hero => hero.statueName == statue && hero.achievedLevel >= levels.GetHeroMaxLevel(hero.id) - 1);
    }
}
