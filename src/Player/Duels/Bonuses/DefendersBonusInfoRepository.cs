/*
 * Holds one lasting, changeable description of each configured bonus for windows to show. The
 * constructor translates the texts, creates the objects and fills them; later level changes in the
 * storage lead to UpdateBonusInfo, which refills the same objects from the level, price, rank,
 * icon and active bonus sources. Windows that keep a short info learn of this through its
 * OnInfoChanged. For another player's bonus a separate object is filled with the given level and
 * isn't stored, so later updates don't reach it.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Duels.Ranks;

namespace Viruzurive.Player.Duels.Bonuses;

/// <summary>A bonus as windows show it. Its short description or the details of its next level may be missing.</summary>
public interface IDefendersBonusInfo
{
    IDefendersBonusShortInfo? shortInfo { get; }
    IDefendersBonusUpgradeInfo? upgradeInfo { get; }
}

public delegate void DefendersBonusShortInfoChangedDelegate();

public interface IDefendersBonusShortInfo
{
    event DefendersBonusShortInfoChangedDelegate OnInfoChanged;

    string bonusId { get; }
    string name { get; }

    /// <summary>The bonus's full description, with its numbers.</summary>
    string description { get; }
    Sprite? mainIcon { get; }
    Sprite? smallIcon1 { get; }
    Sprite? smallIcon2 { get; }
    bool canActivateBonus { get; }
    bool bonusActive { get; }
}

public interface IDefendersBonusUpgradeInfo
{
    string bonusId { get; }

    /// <summary>The price of the next level: none if this is the last one, empty if it is free.</summary>
    IReadOnlyList<DefendersBonusPrice>? upgradePrice { get; }
    int currentLevel { get; }

    /// <summary>The next level, or the current one if it is the last.</summary>
    int nextLevel { get; }

    /// <summary>The rank that the player has to reach first, otherwise 0.</summary>
    int nextLevelRank { get; }
    /// <summary>
    /// Depends on the level and the rank only; whether the player can pay isn't looked at.
    /// </summary>
    bool canUpgrade { get; }
    bool upgradeIsFree { get; }
}

public interface IDefendersBonusInfoRepository
{
    /// <summary>All bonuses. Every call gives the same objects, which change with the player's levels.</summary>
    IEnumerable<IDefendersBonusInfo> bonusesInfo { get; }
    IDefendersBonusShortInfo? GetShortInfoFor(string bonusId);
    IDefendersBonusInfo GetInfoFor(string bonusId);

    /// <returns>A copy for another player's bonus, which doesn't change any more.</returns>
    IDefendersBonusInfo GetInfoFor(string bonusId, int bonusLevel);
    IDefendersBonusInfo UpdateBonusInfo(string bonusId);
}

public sealed class DefendersBonusInfoRepository : ListeningObject, IDefendersBonusInfoRepository
{
    /// <summary>
    /// Ordered, so that bonusesInfo lists the bonuses in the order of the config.
    /// </summary>
    private readonly OrderedDictionary<string, DefendersBonusInfo> infos = new(StringComparer.Ordinal);
    private readonly IDefendersBonusesIconsRepository icons;
    private readonly IDefendersBonusLevelProvider levelProvider;
    private readonly IDefendersBonusLevelUpPriceProvider priceProvider;
    private readonly IDefendersActiveBonus activeBonus;
    private readonly IPvpRankInfo rankInfo;

    public DefendersBonusInfoRepository(
        IDefendersBonusesConfig config,
        IInterpreter interpreter,
        IDefendersBonusesIconsRepository icons,
        IDefendersBonusLevelProvider levelProvider,
        IDefendersBonusLevelUpPriceProvider priceProvider,
        IDefendersActiveBonus activeBonus,
        IPvpRankInfo rankInfo,
        IDefendersBonusLevelsStorage levelsStorage
    )
    {
        this.icons = icons;
        this.levelProvider = levelProvider;
        this.priceProvider = priceProvider;
        this.activeBonus = activeBonus;
        this.rankInfo = rankInfo;
        foreach (IDefendersBonusSettings bonus in config.All())
        {
            // Has to be added before UpdateBonusInfo, which looks the bonus up here. Both halves
            // are set for each stored bonus, and the other methods rely on that when they use them
            // without a null check. A second bonus with the same id makes Add throw.
            infos.Add(
                bonus.id,
                new(new(bonus.id, interpreter.Translate(bonus.nameId), interpreter.Translate(bonus.descriptionId)), new(bonus.id))
            );
            UpdateBonusInfo(bonus.id);
        }
        // Subscribes only after all infos are filled. The second action undoes the first, so both
        // must name the same handler.
        Listen(() => levelsStorage.OnDefendersBonusLevelChanged += Update, () => levelsStorage.OnDefendersBonusLevelChanged -= Update);
    }

    public IEnumerable<IDefendersBonusInfo> bonusesInfo => infos.Values;

    public IDefendersBonusShortInfo? GetShortInfoFor(string bonusId) => GetInfoFor(bonusId).shortInfo;

    /// <summary>
    /// An unknown id gives an info with both halves empty instead of null, so callers test
    /// shortInfo or upgradeInfo, not the result itself.
    /// </summary>
    public IDefendersBonusInfo GetInfoFor(string bonusId) => infos.GetValueOrDefault(bonusId) ?? new DefendersBonusInfo(null, null);

    public IDefendersBonusInfo GetInfoFor(string bonusId, int bonusLevel)
    {
        if (!infos.TryGetValue(bonusId, out DefendersBonusInfo? own))
            return new DefendersBonusInfo(null, null);
        // Takes the translated name and the unfilled text from the player's own info, as the
        // finished description already has his numbers in it. canActivateBonus and bonusActive are
        // not set here and stay false.
        DefendersBonusShortInfo info = new(bonusId, own.shortInfo!.name, own.shortInfo.descriptionFormat);
        Fill(info, bonusLevel);
        DefendersBonusUpgradeInfo upgrade = new(bonusId);
        Fill(upgrade, bonusLevel);
        return new DefendersBonusInfo(info, upgrade);
    }

    public IDefendersBonusInfo UpdateBonusInfo(string bonusId)
    {
        if (!infos.TryGetValue(bonusId, out DefendersBonusInfo? info))
            return GetInfoFor(bonusId);
        int level = levelProvider.GetBonusCurrentLevel(bonusId);
        // The upgrade details and the flags are set before the short info is filled, because that
        // last step raises OnInfoChanged and listeners should find everything up to date. The
        // active bonus and the player's rank are read at this moment, too.
        Fill(info.upgradeInfo!, level);
        (info.shortInfo!.canActivateBonus, info.shortInfo.bonusActive) = (level > 0, activeBonus.bonusId == bonusId);
        // A bonus that the player doesn't have yet is described with the numbers of its first
        // level; level 0 has no improvements and would leave the description empty.
        Fill(info.shortInfo, Math.Max(1, level));
        return info;
    }

    /// <summary>
    /// The levels from the event aren't used: UpdateBonusInfo asks the level provider for the
    /// current one.
    /// </summary>
    private void Update(string bonusId, int oldLevel, int newLevel) => UpdateBonusInfo(bonusId);

    private void Fill(DefendersBonusShortInfo info, int level)
    {
        (info.mainIcon, info.smallIcon1, info.smallIcon2) = (
            icons.GetBonusMainIcon(info.bonusId),
            icons.GetBonusSmallIcon1(info.bonusId),
            icons.GetBonusSmallIcon2(info.bonusId)
        );
        info.UpdateDescription(levelProvider.GetBonusImprovementsFor(info.bonusId, level));
    }

    private void Fill(DefendersBonusUpgradeInfo info, int level)
    {
        bool isLast = levelProvider.HasMaxLevel(info.bonusId);
        int rank = levelProvider.GetBonusLevelUnlockRank(info.bonusId, level + 1);
        info.currentLevel = level;
        info.upgradePrice = priceProvider.GetBonusLevelUpPriceInfo(info.bonusId);
        info.nextLevel = isLast ? level : level + 1;
        // A smaller rank number is a better rank. If the next level needs rank 10, a player at 15
        // gets nextLevelRank 10 and can't upgrade; at 10 or 8 he gets 0 and can. At the last level
        // there is neither a rank to reach nor an upgrade.
        info.nextLevelRank = !isLast && rank < rankInfo.rankNo ? rank : 0;
        info.canUpgrade = !isLast && rank >= rankInfo.rankNo;
    }

    public sealed record DefendersBonusInfo(DefendersBonusShortInfo? shortInfo, DefendersBonusUpgradeInfo? upgradeInfo)
        : IDefendersBonusInfo
    {
        /// <summary>
        /// Inside the repository the halves keep their settable types; through the interface they
        /// can only be read.
        /// </summary>
        IDefendersBonusShortInfo? IDefendersBonusInfo.shortInfo => shortInfo;
        IDefendersBonusUpgradeInfo? IDefendersBonusInfo.upgradeInfo => upgradeInfo;
    }

    public sealed class DefendersBonusShortInfo(string bonusId, string name, string descriptionFormat) : IDefendersBonusShortInfo
    {
        public event DefendersBonusShortInfoChangedDelegate? OnInfoChanged;

        public string bonusId { get; } = bonusId;
        public string name { get; } = name;
        public string descriptionFormat { get; } = descriptionFormat;
        public string description { get; private set; } = "";
        public Sprite? mainIcon { get; set; }
        public Sprite? smallIcon1 { get; set; }
        public Sprite? smallIcon2 { get; set; }
        public bool canActivateBonus { get; set; }
        public bool bonusActive { get; set; }

        /// <summary>Fills the description: {0} stands for the first improvement, {1} for the second.</summary>
        public void UpdateDescription(IDefendersBonusLevelImprovements? improvements)
        {
            // The numbers count only the stats that aren't 0, in the order of List. With health 0,
            // luck 5 and might 3, "+{0} and +{1}" becomes "+5 and +3". A placeholder without a
            // matching stat stays in the text.
            description = improvements is null
                ? ""
                : improvements
                    .List()
                    .Index()
                    .Aggregate(descriptionFormat, static (text, one) =>
                        text.Replace($"{{{one.Index}}}", one.Item.Value.ToString(CultureInfo.InvariantCulture))
                    );
            // Raised on each fill, even when the description is the same, since icons and flags
            // may have changed.
            OnInfoChanged?.Invoke();
        }
    }

    public sealed class DefendersBonusUpgradeInfo(string bonusId) : IDefendersBonusUpgradeInfo
    {
        public string bonusId { get; } = bonusId;
        public IReadOnlyList<DefendersBonusPrice>? upgradePrice { get; set; }
        public int currentLevel { get; set; }
        public int nextLevel { get; set; }
        public int nextLevelRank { get; set; }
        public bool canUpgrade { get; set; }
        /// <summary>
        /// At the last level both numbers are equal, so nothing counts as free there. A missing
        /// price isn't free either, only an empty one.
        /// </summary>
        public bool upgradeIsFree => currentLevel != nextLevel && upgradePrice is { Count: 0 };
    }
}
