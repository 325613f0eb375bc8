using Viruzurive.Common.Content;

namespace Viruzurive.PlayerView.Gifts.Returners;

/// <summary>The gifts for players who come back after a while. A player gets each of them only once.</summary>
public sealed record ReturnersGiftsParametersConfig(ReturnersGiftSettings[] gifts);

/// <param name="returnTime">The seconds of absence after which the player gets the gift.</param>
/// <param name="messageId">The text of the notification when the gift is ready.</param>
public sealed record ReturnersGiftSettings(string id, int returnTime, [IdOf<Kind.Lootbox>] string lootboxId, string messageId)
    : IReturnersGiftParams
{
    string IReturnersGiftParams.notificationMessageId => messageId;
}

public interface IReturnersGiftsConfig
{
    int gitsTotal { get; }
    IReturnersGiftParams GetGiftSettingsAt(int giftIndex);

    /// <returns>None when there is no such gift.</returns>
    IReturnersGiftParams? GetGiftSettingsBy(string giftId);
}

public interface IReturnersGiftParams
{
    string id { get; }
    int returnTime { get; }
    string lootboxId { get; }
    string notificationMessageId { get; }
}

public sealed class ReturnersGiftsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<ReturnersGiftsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(ReturnersGiftsParametersConfig parameters) => new ReturnersGiftsConfig(parameters);

    protected override IEnumerable<string> ListTextKeys(ReturnersGiftsParametersConfig parameters) =>
        parameters.gifts.Select(gift => gift.messageId);

    public sealed class ReturnersGiftsConfig(ReturnersGiftsParametersConfig source)
        : BaseConfig(remoteConfigLoader: null),
            IReturnersGiftsConfig
    {
        public int gitsTotal => source.gifts.Length;

        public IReturnersGiftParams GetGiftSettingsAt(int giftIndex) => source.gifts[giftIndex];

        public IReturnersGiftParams? GetGiftSettingsBy(string giftId) => Array.Find(source.gifts, gift => gift.id == giftId);
    }
}
