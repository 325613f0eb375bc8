/*
 * Takes the player from an event of the arena into the battle scene of a draft. The starter asks
 * the regime starter to open a ColliseumBattleConfig, which looks up the event's settings by its
 * id and builds the injection that leads the run. The config takes the map from these settings,
 * and the event's heroes go into one repository that serves both sides.
 */
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>Starts a drafted run. It leads straight into the battle scene, where all the rest happens.</summary>
public sealed class ColliseumEventStarter(IColliseumStorage storage, IClock clock, IGameServicesProvider services)
    : ArenaModeEventStarter(storage, clock)
{
    public override void StartRegimeTry(IArenaModeEvent modeEvent, Action? OnEventLaunched)
    {
        // Called before the base class leads away into the battle. Null is passed on, so that the
        // callback doesn't run a second time.
        OnEventLaunched?.Invoke();
        base.StartRegimeTry(modeEvent, OnEventLaunched: null);
    }

    protected override void Enter(IArenaModeEvent modeEvent, Action? OnEventLaunched) =>
        services.Require<IColliseumRegimeStarter>().StartColiseumRegime(new ColliseumBattleConfig(modeEvent, services));
}

public sealed class ColliseumBattleConfig : BattleConfig, IColliseumBattleConfig
{
    /// <summary>Sets up a battle without any units: they come with the draft.</summary>
    public ColliseumBattleConfig(IArenaModeEvent modeEvent, IGameServicesProvider services, bool isKept = true)
    {
        IConfigsRepository configs = services.Require<IConfigsRepository>();
        // The event's id must be known to the draft's config: there is no fallback for a missing
        // one.
        IColliseumEventConfig config = configs.GetConfig<IColliseumConfig>(nameof(ArenaMode.Colliseum))!.GetEventBy(modeEvent.id)!;
        ColliseumInjection injection = new(
            modeEvent,
            DraftedHeroes.Create(
                config.heroes.Select(static hero => hero.id),
                services.Require<IHeroesRepository>(),
                configs.GetConfig<IHeroesConfig>("")!,
                services.Require<IHeroCommandsRepository>(),
                services.Require<IHeroesStorage>()
            )
        )
        {
            isKept = isKept,
        };
        // The injection gets its way out before it is handed over as battleInjection.
        injection.SetBattleExit(services.Require<IBattleRegimeExit>());
        (eventId, mapName, battleInjection) = (modeEvent.id, config.map, injection);
    }

    public string eventId { get; }
}
