namespace Viruzurive.Player.Arenas;

/// <summary>The events of one arena mode.</summary>
public interface IArenaModeConfig
{
    /// <summary>
    /// The hours before an event's end at which its clock changes: from then on it shows how long the player may still enter, instead of
    /// how long the event lasts.
    /// </summary>
    int hoursBeforeEndToChangeTimer { get; }
    int totalEvents { get; }

    /// <returns>None for an event that is gone.</returns>
    IArenaModeEventConfig? GetEventConfigBy(string id);
    IArenaModeEventConfig GetEventConfigAt(int index);
}

/// <summary>What the files of all modes begin with.</summary>
public abstract record ArenaModeParametersConfig(int hoursBeforeEndToChangeTimer);

/// <summary>What the configurations of all modes share.</summary>
public abstract class ArenaModeConfig<TEvent> : BaseConfig, IArenaModeConfig
    where TEvent : class, IArenaModeEventConfig
{
    private readonly ArenaMode mode;
    private readonly TEvent[] events;

    protected ArenaModeConfig(ArenaMode mode, ArenaModeParametersConfig source, TEvent[] events)
        : base(remoteConfigLoader: null)
    {
        (this.mode, hoursBeforeEndToChangeTimer, this.events) = (mode, source.hoursBeforeEndToChangeTimer, events);
    }

    public override string name => mode.ToString();
    public int hoursBeforeEndToChangeTimer { get; }
    public int totalEvents => events.Length;

    public virtual TEvent? GetEventBy(string id) => Array.Find(events, one => one.id == id);

    IArenaModeEventConfig? IArenaModeConfig.GetEventConfigBy(string id) => GetEventBy(id);

    IArenaModeEventConfig IArenaModeConfig.GetEventConfigAt(int index) => events[index];
}
