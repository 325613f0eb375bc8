/*
 * Presents the live profile to the remote saves by reading its storages at each call. Name and
 * account id come from the user storage, the level from the city and the gold from the currencies,
 * so nothing here needs refreshing. Only ConnectTo writes.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.Accounts;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>The profile that is played.</summary>
public sealed class OfflineProfile(
    IUserInfoStorage userInfoStorage,
    ICityLevelProvider cityLevelProvider,
    ICurrencyRepository currencyRepository,
    IInterpreter interpreter,
    IReadOnlyList<ILocalSaveChunk> profileChunks
) : ObjectUnderProfiler, IOfflineProfile
{
    /// <summary>
    /// Translated once, when the profile is built.
    /// </summary>
    private readonly string defaultCityName = interpreter.Translate("default/ID_DEFAULT_CITY_NAME");

    /// <summary>
    /// The whole profile travels as a single chunk. The same instance is kept because it remembers
    /// the images it last produced, and compares them when a save is marked as done.
    /// </summary>
    public IReadOnlyList<ILocalSaveChunk> chunks { get; } = [new MergedLocalProfileChunks(profileChunks)];
    public string userSocialId => userInfoStorage.socialNetworkUserId;
    /// <summary>
    /// A null or empty stored name falls back to the default one.
    /// </summary>
    public string cityName => userInfoStorage.cityName is { Length: > 0 } given ? given : defaultCityName;
    public int userLevel => cityLevelProvider.currentCityLevel;
    public int goldTotal => currencyRepository.GetCurrencyAmount(CurrencyIds.Gold);

    public void ConnectTo(string userId) => userInfoStorage.socialNetworkUserId = userId;

    /// <summary>A card that always shows the profile as it is: the player must not choose by an old level.</summary>
    public IUserProfileInfo ToUserProfileInfo() => new LocalUserProfileInfo(this);

    private sealed class LocalUserProfileInfo(OfflineProfile profile) : IUserProfileInfo
    {
        public string userId => profile.userSocialId;
        public string cityName => profile.cityName;
        public int cityLevel => profile.userLevel;
        public int goldTotal => profile.goldTotal;
    }
}
