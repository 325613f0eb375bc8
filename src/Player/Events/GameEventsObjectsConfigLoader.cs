using Viruzurive.Common.Content;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Events;

public sealed record GameEventsObjectsParametersConfig(GameEventObjectSettings[] objects);

/// <param name="textIconIndex">The object's index among the icons that texts can show.</param>
public sealed record GameEventObjectSettings(
    [OwnId<Kind.GameEventObject>] string id,
    int textIconIndex,
    GameEventObjectsRegimeSettings[] regimesSettings,
    GameEventObjectSprite[] sprites
) : IGameEventObjectParams
{
    int IGameEventObjectParams.textIcon => textIconIndex;

    public IGameEventObjectsRegimeParams? GetRegimeParams(string gameEventId, string regimeId) =>
        Array.Find(regimesSettings, regime => regime.eventId == gameEventId && regime.id == regimeId);

    public IEnumerable<IGameEventObjectsRegimeParams> GetRegimesParams(string gameEventId) =>
        regimesSettings.Where(regime => regime.eventId == gameEventId);

    public string GetIconNameFor(IconPurpose iconPurpose) => (NameOf(iconPurpose) ?? NameOf(IconPurpose.Default))!;

    private string? NameOf(IconPurpose purpose) => Array.Find(sprites, sprite => sprite.purpose == purpose)?.spriteName;
}

/// <param name="id">The id of the kind of battle.</param>
/// <param name="initialProbability">
/// The chance in percent to find an object. It starts with this value, and returns to it after each find.
/// </param>
/// <param name="probabilityStep">By how much the chance grows with each victory that brought no object.</param>
public sealed record GameEventObjectsRegimeSettings(string id, Id<Kind.GameEvent> eventId, int initialProbability, int probabilityStep)
    : IGameEventObjectsRegimeParams;

public sealed record GameEventObjectSprite(IconPurpose purpose, [IdOf<Kind.Find>] string spriteName);

public interface IGameEventsObjectsConfig : IConfig
{
    int gameEventsObjectsTotal { get; }
    IGameEventObjectParams GetGameEventObjectSettingsAt(int objectIndex);
}

public interface IGameEventObjectParams
{
    string id { get; }

    /// <returns>The chances to find objects in this kind of battle; none when the event has no objects there.</returns>
    IGameEventObjectsRegimeParams? GetRegimeParams(string gameEventId, string regimeId);
    IEnumerable<IGameEventObjectsRegimeParams> GetRegimesParams(string gameEventId);
    string GetIconNameFor(IconPurpose iconPurpose);
    int textIcon { get; }
}

public interface IGameEventObjectsRegimeParams
{
    string id { get; }
    int initialProbability { get; }
    int probabilityStep { get; }
}

public sealed class GameEventsObjectsConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<GameEventsObjectsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(GameEventsObjectsParametersConfig parameters)
    {
        if (
            Array.Find(parameters.objects, static thing =>
                Array.TrueForAll(thing.sprites, static sprite => sprite.purpose != IconPurpose.Default)
            ) is
            { } unseen
        )
            throw new ContentException($"objects: {unseen.id} has no picture for {IconPurpose.Default}.");
        return new GameEventsObjectsConfig(parameters);
    }

    protected override IEnumerable<string> ListTextKeys(GameEventsObjectsParametersConfig parameters) =>
        parameters.objects.SelectMany(static thing =>
            (string[])[GameEventsObjectsRepository.NameKeyOf(thing.id), GameEventsObjectsRepository.DescriptionKeyOf(thing.id)]
        );

    public sealed class GameEventsObjectsConfig(GameEventsObjectsParametersConfig source)
        : BaseConfig(remoteConfigLoader: null),
            IGameEventsObjectsConfig
    {
        public int gameEventsObjectsTotal => source.objects.Length;

        public IGameEventObjectParams GetGameEventObjectSettingsAt(int objectIndex) => source.objects[objectIndex];
    }
}
