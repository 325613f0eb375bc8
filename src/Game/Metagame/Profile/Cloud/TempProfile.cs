/*
 * Backs a profile with three storages of its own: purse, heroes and user info. A save comes in
 * through the single merged chunk, and the getters then read from those same storages.
 */
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Profile.Sections;
using Viruzurive.Game.Metagame.Profile.Storage;

namespace Viruzurive.Game.Metagame.Profile.Cloud;

/// <summary>A saved profile, read as far as it takes to compare it with the one that is played.</summary>
public sealed class TempProfile : ObjectUnderProfiler, IOfflineProfile
{
    private readonly Purse purse = new(EmptyDisk.NoData, new EmptyDisk());
    private readonly HeroesStorage heroes = new(EmptyDisk.NoData, new EmptyDisk());
    private readonly UserInfoOfflineStorage userInfo = new(EmptyDisk.NoData, new EmptyDisk());

    /// <summary>
    /// The chunk wraps the very storages that the getters read, so until it is filled they answer
    /// from empty data.
    /// </summary>
    public TempProfile() => chunks = [new MergedLocalProfileChunks([purse, heroes, userInfo])];

    public IReadOnlyList<ILocalSaveChunk> chunks { get; }
    public string userSocialId => userInfo.socialNetworkUserId;
    public string cityName => userInfo.cityName;
    public int userLevel => heroes.GetAllHeroesLevel();
    public int goldTotal => purse.GetCurrencyAmount(OfflineProfile.GoldId);

    /// <summary>
    /// Does nothing: the user id is ignored and the profile stays as it was.
    /// </summary>
    public void ConnectTo(string userId)
    {
    }
}
