using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>A saved profile, read as far as it takes to compare it with the one that is played.</summary>
/// <param name="knownSections">The sections of the current profile, which may take over those of the saved one.</param>
public sealed class TempProfile(IEnumerable<string> knownSections) : ObjectUnderProfiler, IOfflineProfile
{
    private readonly Purse purse = new(EmptyDisk.NoData, new EmptyDisk());
    private readonly HeroesStorage heroes = new(EmptyDisk.NoData, new EmptyDisk());
    private readonly UserInfoOfflineStorage userInfo = new(EmptyDisk.NoData, new EmptyDisk());
    private IReadOnlyList<ILocalSaveChunk>? merged;

    public IReadOnlyList<ILocalSaveChunk> chunks => merged ??= [new MergedLocalProfileChunks([purse, heroes, userInfo], knownSections)];
    public string userSocialId => userInfo.socialNetworkUserId;
    public string cityName => userInfo.cityName;
    public int userLevel => heroes.GetAllHeroesLevel();
    public int goldTotal => purse.GetCurrencyAmount(CurrencyIds.Gold);

    public void ConnectTo(string userId) { }
}
