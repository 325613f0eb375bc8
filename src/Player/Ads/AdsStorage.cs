/*
 * Saves what the player's profile remembers of adverts: how many were watched, when the day and
 * the period began, the chances, points and switches. Each saved property is a thin cover over
 * UserDataStorage with a short key of its own. Those keys are the saved format, so renaming one
 * loses the values that players already have under it. No rule is applied here: resetting a
 * counter or comparing times is up to the callers.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Ads;

public interface IAdsStorage
{
    int rewardsAdsWatchedToday { get; set; }
    int rewardsAdsWatchedPerPeriod { get; set; }
    int doubleRewardAdsWatchedToday { get; set; }
    int doubleRewardAdChance { get; set; }
    int doubleExperienceAdChance { get; set; }
    int telescopeAdsWatchedToday { get; set; }
    bool telescopeAdsAvailable { get; set; }
    int achievementAdsWatchedToday { get; set; }
    int telescopeAdChance { get; set; }
    int dayStartTime { get; set; }
    int periodStartTime { get; set; }
    bool allAdsBlocked { get; set; }
    int adsPointsTotal { get; set; }
    int adsPointsClearTime { get; set; }
    bool battleAdsBannersAvailable { get; set; }
    bool heroesHealingAdsAvailable { get; set; }
}

public sealed class AdsStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IAdsStorage
{
    public const string STORAGE_ID = "ads";

    /// <summary>
    /// The keys whose values are points in time. They have to match the keys used in dayStartTime,
    /// periodStartTime and adsPointsClearTime; counters, chances and flags don't belong here.
    /// </summary>
    protected override IReadOnlyList<string> moments => ["DST", "PST", "ADPC"];

    public int rewardsAdsWatchedToday
    {
        get => GetInt("RAWT");
        set => SetInt("RAWT", value);
    }
    public int rewardsAdsWatchedPerPeriod
    {
        get => GetInt("RAWPP");
        set => SetInt("RAWPP", value);
    }
    public int doubleRewardAdsWatchedToday
    {
        get => GetInt("DRAWT");
        set => SetInt("DRAWT", value);
    }
    /// <summary>
    /// Saved, as is doubleExperienceAdChance, so both keep their value over a restart, unlike the
    /// telescope's chance.
    /// </summary>
    public int doubleRewardAdChance
    {
        get => GetInt("DRAC");
        set => SetInt("DRAC", value);
    }
    public int doubleExperienceAdChance
    {
        get => GetInt("DEAC");
        set => SetInt("DEAC", value);
    }
    public int telescopeAdsWatchedToday
    {
        get => GetInt("TAWT");
        set => SetInt("TAWT", value);
    }
    public int achievementAdsWatchedToday
    {
        get => GetInt("AAWT");
        set => SetInt("AAWT", value);
    }
    public int dayStartTime
    {
        get => GetInt("DST");
        set => SetInt("DST", value);
    }
    public int periodStartTime
    {
        get => GetInt("PST");
        set => SetInt("PST", value);
    }
    public bool allAdsBlocked
    {
        get => GetFlag("AAB");
        set => SetFlag("AAB", value);
    }
    public int adsPointsTotal
    {
        get => GetInt("ADPT");
        set => SetInt("ADPT", value);
    }
    /// <summary>
    /// Gives -1 while nothing is saved, so a time that was never set can be told from a saved 0.
    /// </summary>
    public int adsPointsClearTime
    {
        get => GetInt("ADPC", -1);
        set => SetInt("ADPC", value);
    }
    public bool battleAdsBannersAvailable
    {
        get => GetFlag("BABA");
        set => SetFlag("BABA", value);
    }
    public bool heroesHealingAdsAvailable
    {
        get => GetFlag("HHAA");
        set => SetFlag("HHAA", value);
    }

    // The chance of a film at the telescope isn't saved: it is drawn anew with every start of the game.
    public int telescopeAdChance { get; set; }
    /// <summary>
    /// Not saved either: it is false in each new storage until somebody sets it.
    /// </summary>
    public bool telescopeAdsAvailable { get; set; }
}
