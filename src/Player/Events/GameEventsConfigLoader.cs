/*
 * Turns the configured events into a list that is read by index, without those that can't be used.
 * Events drop out at two points: the tolerant list names some in its faults, and IsSound refuses
 * those in which FindFault finds something. Both kinds are logged as errors, and neither keeps the
 * other events from being offered.
 */
namespace Viruzurive.Player.Events;

/// <param name="gameEventOpenTimeTillStart">How many seconds before its beginning an event is listed.</param>
public sealed record GameEventsParametersConfig(
    TolerantList<GameEventSettings> eventsSettings,
    int gameEventsUnlockCityLevel = 15,
    int gameEventOpenTimeTillStart = 2 * 24 * 60 * 60
);

public interface IGameEventsConfig : IConfig
{
    int gameEventsUnlockCityLevel { get; }
    int gameEventOpenTimeTillStart { get; }
    int gameEventsTotal { get; }
    IGameEventParams GetGameEventConfigAt(int eventIndex);
}

public sealed class GameEventsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<GameEventsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(GameEventsParametersConfig parameters) => new GameEventsConfig(parameters);

    /// <summary>
    /// Goes through the list before IsSound has sorted anything out, so the texts of a refused
    /// event are listed too.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(GameEventsParametersConfig parameters) =>
        parameters.eventsSettings.SelectMany(static settings =>
            (string[])
                [
                    settings.nameLocId,
                    settings.descriptionLocId,
                    settings.details1LocId,
                    settings.details2LocId,
                    settings.details3LocId,
                    settings.openNotificationId,
                    settings.closeNotificationId,
                ]
        );

    /// <summary>An event that makes no sense is left out: the others go on without it.</summary>
    public sealed class GameEventsConfig : BaseConfig, IGameEventsConfig
    {
        private readonly IGameEventParams[] eventsConfigs;

        public GameEventsConfig(GameEventsParametersConfig parameters)
            : base(remoteConfigLoader: null)
        {
            gameEventsUnlockCityLevel = parameters.gameEventsUnlockCityLevel;
            // The default is 2 * 24 * 60 * 60 = 172800 seconds, which is two days.
            gameEventOpenTimeTillStart = parameters.gameEventOpenTimeTillStart;
            // Put into an array at once, so that IsSound runs, and logs, one time per event. The
            // gaps close: if the second of three events is refused, index 1 gives the third.
            eventsConfigs = [.. parameters.eventsSettings.Where(IsSound)];
            foreach ((int index, string reason) in parameters.eventsSettings.faults)
                Log.Error($"GameEventsConfigLoader.CreateConfig ~ an event is left out [{index}: {reason}]");
        }

        public int gameEventsUnlockCityLevel { get; }
        public int gameEventOpenTimeTillStart { get; }
        public int gameEventsTotal => eventsConfigs.Length;

        public IGameEventParams GetGameEventConfigAt(int eventIndex) => eventsConfigs[eventIndex];

        private static bool IsSound(GameEventSettings settings)
        {
            if (settings.FindFault() is not { } fault)
                return true;
            Log.Error($"GameEventsConfigLoader.CreateConfig ~ an event is left out [{settings.id}: {fault}]");
            return false;
        }
    }
}
