/*
 * Offers levels in packs: it loads the packs, shows them as cards and checks whether a hero may
 * rise that far. The selector turns each pack into texts for the window and hands the chosen one
 * to its callback unchecked. The validator is a separate step. It compares the new level with the
 * hero's present limit, and either calls back or shows the message that the description builder
 * writes.
 */
using System.Globalization;
using Viruzurive.Common.Content;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.Heroes.Premium;

public sealed record HeroPremiumLevelUpAttemptPacksParametersConfig(HeroPremiumLevelUpAttemptPackSettings[] packs);

/// <summary>Levels that are sold together.</summary>
/// <param name="titleTerm">The key of the pack's title.</param>
public sealed record HeroPremiumLevelUpAttemptPackSettings(
    int attemptsTotal,
    string titleTerm,
    [IdOf<Kind.CurrencyName>] string priceCurrency,
    int priceCurrencyAmount
);

public interface IHeroPremiumLevelUpAttemptsPacksConfig
{
    int packsTotal { get; }
    HeroPremiumLevelUpAttemptPackSettings GetPackSettingsAt(int packIndex);
}

public sealed class HeroPremiumLevelUpAttemptsPacksConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<HeroPremiumLevelUpAttemptPacksParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(HeroPremiumLevelUpAttemptPacksParametersConfig parameters)
    {
        // Checked at loading, so that a short list fails here with a clear message and not when a
        // card has no pack.
        if (parameters.packs.Length < HeroPremiumLevelUpAttemptsSelectorTemplate.Cards)
            throw new ContentException(
                $"packs has fewer than the {HeroPremiumLevelUpAttemptsSelectorTemplate.Cards} that the window shows."
            );
        // A pack has to raise the hero by at least one level. The message names the first that
        // doesn't.
        if (Array.Find(parameters.packs, pack => pack.attemptsTotal < 1) is { } empty)
            throw new ContentException($"{empty.titleTerm} has no levels.");
        return new HeroPremiumLevelUpAttemptsPacksConfig(parameters.packs);
    }

    protected override IEnumerable<string> ListTextKeys(HeroPremiumLevelUpAttemptPacksParametersConfig parameters) =>
        parameters.packs.Select(pack => pack.titleTerm);

    public sealed class HeroPremiumLevelUpAttemptsPacksConfig(HeroPremiumLevelUpAttemptPackSettings[] packs)
        : BaseConfig(remoteConfigLoader: null),
            IHeroPremiumLevelUpAttemptsPacksConfig
    {
        public int packsTotal => packs.Length;

        public HeroPremiumLevelUpAttemptPackSettings GetPackSettingsAt(int packIndex) => packs[packIndex];
    }
}

/// <summary>The texts on one card of the window that sells packs of levels.</summary>
/// <param name="reach">Which level the hero has then, and whether his monument lets him rise so far.</param>
public sealed record HeroHeroPremiumLevelUpAttemptsPackContent(
    string attemptsTotal,
    string titleTerm,
    string reach,
    Sprite? priceCurrencySprite,
    string priceCurrency,
    int packPrice
);

public interface IHeroPremiumLevelUpAttemptsPackSelector
{
    /// <param name="resultCallback">
    /// Called with every pack that the player chooses. The window stays open, so that he can take a smaller pack after a refusal.
    /// </param>
    void Show(IHero hero, Action<HeroPremiumLevelUpAttemptPackSettings> resultCallback);
    void Close();
}

/// <param name="findTown">Finds the town, which is loaded later.</param>
public sealed class HeroPremiumLevelUpAttemptsPackSelector(
    IHeroPremiumLevelUpAttemptsSelectorViewLoader viewLoader,
    IHeroPremiumLevelUpAttemptsPacksConfig packsConfig,
    ICurrencyRepository currencyRepository,
    IHeroesMaxLevelsProvider maxLevels,
    IInterpreter interpreter,
    Func<ICityBuildingStructure?> findTown
) : ListeningObject, IHeroPremiumLevelUpAttemptsPackSelector
{
    private readonly KeptView<IHeroPremiumLevelUpAttemptsSelectorView> window = new(viewLoader.LoadView);
    /// <summary>
    /// Kept in a field, because the handler added when the view is loaded has to reach the callback
    /// of the latest Show.
    /// </summary>
    private Action<HeroPremiumLevelUpAttemptPackSettings>? selectorResultCallback;

    public void Show(IHero hero, Action<HeroPremiumLevelUpAttemptPackSettings> resultCallback)
    {
        selectorResultCallback = resultCallback;
        window.Use(
            shown =>
            {
                ShowPacks(null);
                // Ends the listening of an earlier Show, whose ShowPacks would redraw the window
                // for the hero of that time.
                StopListening();
                // Asked at every Show, since the town may be missing at first. Without it the
                // cards are drawn once and don't follow buildings.
                if (findTown() is { } town)
                    Listen(() => town.OnBuildingUpgradeFinished += ShowPacks, () => town.OnBuildingUpgradeFinished -= ShowPacks);

                // A monument that is finished meanwhile lets the hero rise higher.
                void ShowPacks(ICityBuilding? finished) => shown.ShowWith(GetViewContent(hero), DescribeLimit(hero));
            },
            loaded =>
            {
                // The index of a card is also that of its pack, because GetViewContent keeps the
                // order.
                loaded.OnAttemptsPackSelected += index => selectorResultCallback?.Invoke(packsConfig.GetPackSettingsAt(index));
                loaded.OnStartClosing += _ => StopListening(); // or it would open again
                loaded.OnLeft += StopListening;
            }
        );
    }

    public void Close()
    {
        // Cleared first, so that a card touched while the window closes reaches nobody.
        selectorResultCallback = null;
        window.view?.Close();
    }

    private HeroHeroPremiumLevelUpAttemptsPackContent[] GetViewContent(IHero hero) =>
        [.. Enumerable.Range(0, packsConfig.packsTotal).Select(i => Describe(hero, packsConfig.GetPackSettingsAt(i)))];

    private HeroHeroPremiumLevelUpAttemptsPackContent Describe(IHero hero, HeroPremiumLevelUpAttemptPackSettings pack) =>
        new(
            pack.attemptsTotal.ToString(CultureInfo.InvariantCulture),
            pack.titleTerm,
            DescribeReach(hero, hero.currentLevel + pack.attemptsTotal),
            currencyRepository.GetCurrencySprite(pack.priceCurrency, IconPurpose.BuildingPrice),
            pack.priceCurrency,
            pack.priceCurrencyAmount
        );

    /// <summary>
    /// Compares the level after the purchase with the present limit. With a limit of 20, a hero of
    /// level 15 gets the plain text for 3 levels (18), the limit text for 5 (20) and the too-high
    /// text for 10 (25). The number written is the wanted level in all three.
    /// </summary>
    private string DescribeReach(IHero hero, int level)
    {
        int limit = maxLevels.GetHeroMaxLevel(hero.id);
        string key =
            level < limit ? "default/ID_LEVELS_PACK_TO"
            : level == limit ? "default/ID_LEVELS_PACK_TO_LIMIT"
            : "default/ID_LEVELS_PACK_TOO_HIGH";
        return Write(key, level.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Warns whoever could buy a hero up to the limit that his monument sets: there he learns nothing more. Empty when that is far away.
    /// </summary>
    private string DescribeLimit(IHero hero)
    {
        // The largest pack decides, wherever it stands in the list. With a limit of 20 and packs
        // of 1, 3 and 5, a hero of level 14 gets no warning (19), but one of level 15 does (20).
        int limit = maxLevels.GetHeroMaxLevel(hero.id),
            most = Enumerable.Range(0, packsConfig.packsTotal).Max(i => packsConfig.GetPackSettingsAt(i).attemptsTotal);
        return hero.currentLevel + most >= limit && maxLevels.GetRaisingMonumentId(hero.id) is { Length: > 0 } monument
            ? Write("default/ID_LEVELS_PACK_LIMIT", limit.ToString(CultureInfo.InvariantCulture), interpreter.Translate(monument))
            : "";
    }

    /// <summary>
    /// The translation is a format string, filled by position. One that asks for more values than
    /// it is given throws.
    /// </summary>
    private string Write(string key, params object[] values) =>
        string.Format(CultureInfo.InvariantCulture, interpreter.Translate(key), values);
}

public interface IHeroPremiumLevelUpAttemptsPackValidator
{
    /// <param name="resultCallback">
    /// Only called when the hero can rise that far. Otherwise a message tells the player what he has to build first.
    /// </param>
    void ValidatePackCanBeApplied(IHero hero, HeroPremiumLevelUpAttemptPackSettings pack, Action<bool> resultCallback);
}

public sealed class HeroPremiumLevelUpAttemptsPackValidator(
    IHeroesMaxLevelsProvider maxLevelsProvider,
    IHeroPremiumLevelUpAttemptsPackUnlockConditionDescriptionBuilder descriptionBuilder,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IHeroPremiumLevelUpAttemptsPackValidator
{
    public void ValidatePackCanBeApplied(IHero hero, HeroPremiumLevelUpAttemptPackSettings pack, Action<bool> resultCallback)
    {
        // The limit itself is still allowed: level 15 plus 5 passes at a limit of 20. The callback
        // gets true or isn't called, so callers can't wait for false.
        if (hero.currentLevel + pack.attemptsTotal <= maxLevelsProvider.GetHeroMaxLevel(hero.id))
            resultCallback(true);
        else
            messageDialog.ShowMessage(descriptionBuilder.GetUnlockConditionDescription(hero, pack), null);
    }
}

public interface IHeroPremiumLevelUpAttemptsPackUnlockConditionDescriptionBuilder
{
    string GetUnlockConditionDescription(IHero hero, HeroPremiumLevelUpAttemptPackSettings settings);
}

/// <summary>Names the monument that would let a hero rise so far.</summary>
public sealed class HeroPremiumLevelUpAttemptsPackUnlockConditionDescriptionBuilder(
    IHeroLevelsConfig levelsConfig,
    ICityBuildingsConfig? cityBuildingsConfig,
    IInterpreter interpreter
) : ObjectUnderProfiler, IHeroPremiumLevelUpAttemptsPackUnlockConditionDescriptionBuilder
{
    public string GetUnlockConditionDescription(IHero hero, HeroPremiumLevelUpAttemptPackSettings settings)
    {
        int wanted = hero.currentLevel + settings.attemptsTotal;
        // Above the hero's own maximum no building helps, so this is answered before the town is
        // looked at.
        if (wanted > hero.levelMax)
            return interpreter
                .Translate("default/ID_HERO_MAX_LEVEL_ACHIEVED")
                .Replace("{0}", hero.levelMax.ToString(CultureInfo.InvariantCulture));
        if (cityBuildingsConfig?.GetCityBuildingConfigBy(hero.statueName) is not { } building)
            return "";
        // For a skin, the limits are looked up under the hero it belongs to.
        string heroId = hero.skinOfHero.Length > 0 ? hero.skinOfHero : hero.id;
        int grade = 0;
        // Climbs to the first grade whose maximum is above the wanted level, or stops at the last
        // grade. With maxima of 10, 20 and 30 for grades 0 to 2, level 25 passes 10 and 20 and
        // stops at grade 2.
        while (grade < building.maxGradeLevel && wanted >= levelsConfig.GetHeroMaxLevel(heroId, grade))
            grade++;
        // The index of the name is one behind the grade, so grade 2 asks for 1. Grade 0 would give
        // -1 and is raised to 1 first.
        string name = interpreter.Translate("city/" + building.GetGradeLevelLocalizationId(Math.Max(grade, 1) - 1));
        return interpreter.Translate("default/ID_BUILD_STATE_FOR_LEVEL_UP_MESSAGE_FORMAT").Replace("{0}", name);
    }
}
