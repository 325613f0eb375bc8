/*
 * Goes through the player's unlocked heroes, stops at each who has a gift to choose, and applies
 * the choice. The controller reads hasUpgradedHeroes, shows pendingHeroInfo, passes the answer to
 * UpgradeHero and starts over until the property is false. A hero with several levels to take
 * stays pending until the last one is taken; only then does the search move on. The pending hero,
 * the two gifts and the info describe one offer and have to change together.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Statistics;

namespace Viruzurive.PlayerView.Heroes.LevelUp;

public interface IHeroesLevelUpModel
{
    bool hasUpgradedHeroes { get; }
    /// <summary>
    /// Null while no hero waits. Read it after hasUpgradedHeroes has returned true, which also
    /// brings it up to date.
    /// </summary>
    IUpgradedHeroInfo? pendingHeroInfo { get; }

    /// <param name="selectedParameterIndex">The index of the chosen gift: 0 or 1.</param>
    void UpgradeHero(int selectedParameterIndex);
}

/// <summary>A level that a hero has reached, and the two gifts of which he gets one.</summary>
public interface IUpgradedHeroInfo
{
    string nameId { get; }
    string sloganId { get; }
    string firstParamDescription { get; }
    string secondParamDescription { get; }

    /// <summary>What the first gift changes in a battle, such as "160 → 175 health".</summary>
    string firstEffect { get; }
    string secondEffect { get; }
    int newLevel { get; }
    float experienceProgress { get; }
    IHeroResource avatar { get; }
    IHero hero { get; }
    HeroGift firstGift { get; }
    HeroGift secondGift { get; }
}

/// <summary>
/// Finds the heroes who have reached a level, and gives them what the player chooses. The pair on offer stays in the profile until one is
/// taken: a restart doesn't draw again.
/// </summary>
public sealed class HeroesLevelUpModel : ObjectUnderProfiler, IHeroesLevelUpModel
{
    private readonly IHeroesRepository heroesRepository;
    private readonly IHeroesStorage storage;
    private readonly HeroPropertiesHelper heroPropertiesHelper;
    private readonly IInterpreter interpreter;
    private readonly IHeroesStatistics statistics;
    private readonly IRandom<float> random;
    /// <summary>
    /// Keeps its place between calls, so that the search goes on behind the hero who was served
    /// last.
    /// </summary>
    private IEnumerator<IHero> userHeroes;
    private IHero? pendingHero;
    /// <summary>
    /// These belong to pendingHero and mean nothing while he is null.
    /// </summary>
    private HeroGift first = null!,
        second = null!;

    public HeroesLevelUpModel(
        IHeroesRepository heroesRepository,
        IHeroesStorage storage,
        HeroPropertiesHelper heroPropertiesHelper,
        IInterpreter interpreter,
        IHeroesStatistics statistics,
        IRandom<float> random
    )
    {
        this.heroesRepository = heroesRepository;
        this.storage = storage;
        this.heroPropertiesHelper = heroPropertiesHelper;
        this.interpreter = interpreter;
        this.statistics = statistics;
        this.random = random;
        userHeroes = heroesRepository.unlockedUserHeroes.GetEnumerator();
        FindPendingHero();
    }

    public IUpgradedHeroInfo? pendingHeroInfo { get; private set; }

    /// <summary>
    /// Reading this does work: it either renews the info of the pending hero or searches all heroes
    /// again from the start.
    /// </summary>
    public bool hasUpgradedHeroes
    {
        get
        {
            // The hero may have got that level since he was found, or may have to choose all his gifts again.
            if (pendingHero is { } hero && HeroRequireUpgrade(hero))
            {
                PrepareHeroForUpgrade(hero);
                return true;
            }
            (pendingHero, pendingHeroInfo) = (null, null);
            // The old enumerator may have passed heroes who have reached a level since, so a fresh
            // one begins with the first hero.
            userHeroes.Dispose();
            userHeroes = heroesRepository.unlockedUserHeroes.GetEnumerator();
            FindPendingHero();
            return pendingHero is not null;
        }
    }

    public void UpgradeHero(int selectedParameterIndex)
    {
        if (pendingHero is not { } hero)
            return;
        // Any index other than 0 takes the second gift.
        HeroGift chosen = selectedParameterIndex == 0 ? first : second;
        storage.SetHeroLastUpgradedParameter(hero.id, chosen.name);
        // The stored pair has to go before PrepareHeroForUpgrade runs below, which would otherwise
        // offer it again.
        storage.SetHeroFirstUpgradedParameter(hero.id, "");
        storage.SetHeroSecondUpgradedParameter(hero.id, "");
        // Levels whose gifts are chosen again come first and don't raise the level. A hero at
        // level 5 who has achieved 6 and has one reroll first chooses again for level 5, and his
        // next choice takes him to 6.
        if (hero.rerollLevelsTotal < 1)
        {
            hero.currentLevel++;
            statistics.heroesUpgradesTotal++;
        }
        else
            hero.rerollLevelsTotal--;
        chosen.GiveTo(hero);
        if (HeroRequireUpgrade(hero))
        {
            PrepareHeroForUpgrade(hero);
            return;
        }
        (pendingHero, pendingHeroInfo) = (null, null);
        FindPendingHero();
    }

    private static bool HeroRequireUpgrade(IHero hero) => hero.currentLevel < hero.achievedLevel || hero.rerollLevelsTotal > 0;

    /// <summary>
    /// Leaves pendingHero as it was when no hero is found, so callers clear it first.
    /// </summary>
    private void FindPendingHero()
    {
        while (userHeroes.MoveNext())
        {
            if (!HeroRequireUpgrade(userHeroes.Current))
                continue;
            pendingHero = userHeroes.Current;
            PrepareHeroForUpgrade(pendingHero);
            return;
        }
    }

    private void PrepareHeroForUpgrade(IHero hero)
    {
        // This sets the two gifts that the info is made of, so it can't come later.
        SelectUpgradeParameters(hero);
        pendingHeroInfo = new UpgradeHeroInfo(hero, first, second, heroPropertiesHelper, interpreter);
    }

    /// <summary>
    /// A stored pair is reused only if both names are still known; otherwise both gifts are drawn
    /// anew.
    /// </summary>
    private void SelectUpgradeParameters(IHero hero)
    {
        if (
            HeroGift.Find(storage.GetHeroFirstUpgradedParameter(hero.id)) is { } storedFirst
            && HeroGift.Find(storage.GetHeroSecondUpgradedParameter(hero.id)) is { } storedSecond
        )
        {
            (first, second) = (storedFirst, storedSecond);
            return;
        }
        string last = storage.GetHeroLastUpgradedParameter(hero.id);
        // The gift taken last gets no share, so that the offer varies from level to level.
        float[] weights = [.. HeroGift.All.Select(gift => gift.name == last ? 0f : gift.WeightFor(hero))];
        int firstIndex = SelectParam(weights);
        // Takes the first gift out of the second draw, whose shares are then counted from the
        // remaining weights.
        weights[firstIndex] = 0;
        (first, second) = (HeroGift.All[firstIndex], HeroGift.All[SelectParam(weights)]);
        storage.SetHeroFirstUpgradedParameter(hero.id, first.name);
        storage.SetHeroSecondUpgradedParameter(hero.id, second.name);
    }

    // The last parameter gets the share that the others leave.
    private int SelectParam(float[] weights)
    {
        // Walks along the shares until the drawn number falls into one. With weights 2, 1 and 1
        // the shares are .5, .25 and .25: a draw of .6 passes the first, leaves .1 and picks index
        // 1.
        float sum = weights.Sum(),
            drawn = random.Range(0, 1);
        for (int i = 0; i < weights.Length - 1; i++)
        {
            if (drawn < weights[i] / sum)
                return i;
            drawn -= weights[i] / sum;
        }
        return weights.Length - 1;
    }

    public sealed class UpgradeHeroInfo(
        IHero hero,
        HeroGift first,
        HeroGift second,
        HeroPropertiesHelper heroPropertiesHelper,
        IInterpreter interpreter
    ) : IUpgradedHeroInfo
    {
        /// <summary>
        /// Fixed at creation like the texts below, while newLevel and the progress read the hero
        /// anew each time. The info therefore fits him only until the next gift, and the model
        /// makes a new one for each offer.
        /// </summary>
        private readonly bool isReroll = hero.rerollLevelsTotal > 0;

        IHero IUpgradedHeroInfo.hero => hero;
        public HeroGift firstGift => first;
        public HeroGift secondGift => second;
        public string firstParamDescription { get; } = GiftInWords.TellGain(first, hero, heroPropertiesHelper, interpreter);
        public string secondParamDescription { get; } = GiftInWords.TellGain(second, hero, heroPropertiesHelper, interpreter);
        public string firstEffect { get; } = GiftInWords.TellEffect(first, hero, heroPropertiesHelper, interpreter);
        public string secondEffect { get; } = GiftInWords.TellEffect(second, hero, heroPropertiesHelper, interpreter);
        public string nameId => hero.shortNameId.Length > 0 ? hero.shortNameId : hero.nameId;
        public string sloganId => hero.sloganId;
        public IHeroResource avatar => hero.avatarResource;
        /// <summary>
        /// Rerolls count up to the current level: a hero at level 10 with 3 rerolls sees 8, then 9,
        /// then 10.
        /// </summary>
        public int newLevel => isReroll ? hero.currentLevel - hero.rerollLevelsTotal + 1 : hero.currentLevel + 1;

        /// <summary>
        /// The share of the way from the new level to the one after it. If these begin at 100 and
        /// 300 points, 150 points give .25. A hero who is several levels behind gets more than 1,
        /// as 500 points would give 2.
        /// </summary>
        public float experienceProgress
        {
            get
            {
                if (isReroll)
                    return 1;
                float begins = hero.GetPointsForLevel(newLevel);
                return (hero.experience - begins) / (hero.GetPointsForLevel(newLevel + 1) - begins);
            }
        }
    }
}
