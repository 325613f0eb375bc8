using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Simulation;
using Viruzurive.BattleScene;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>Battles of a player who has no window: bots fight for him, and all that follows is as if he had fought himself.</summary>
public sealed class WindowlessBattles : IDisposable
{
    private readonly WindowlessGame game;

    public WindowlessBattles(WindowlessGame game)
    {
        this.game = game;
        GameService.Get = BotBattles.rules;
    }

    /// <summary>Raised when all units stand on the field, before anybody has moved.</summary>
    public event Action<Match>? OnBegun;

    /// <summary>What can be attacked now, and by whom.</summary>
    public ProvinceAttack attack => new(game.services);

    /// <summary>A hero's record, with his values before he has learnt anything.</summary>
    public HeroPropertiesSrc RecordOf(string heroId) => GameService.HeroManager.GetById(heroId)!;

    /// <returns>Whether the battle was won. By then all of it is saved.</returns>
    public bool Fight(IProvince province, int seed) => Fight(attack.SetUp(province), seed).isWon;

    /// <summary>
    /// Whether everything that follows from the last battle is done. Most kinds of battle are settled when they end; some have to ask a
    /// server.
    /// </summary>
    public bool isSettled { get; private set; } = true;

    public WindowlessBattle Fight(IBattleConfig config, int seed)
    {
        isSettled = false;
        HeroesHealthProvider health = game.Get<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        health.Suspend();
        BattleInjection injection = config.battleInjection;
        injection.Initialize(game.services);
        BotBattle battle = BotBattles.Begin(config.ToLevel(), seed, injection, injection.StartGame);
        injection.OnLevelStarted();
        OnBegun?.Invoke(battle.match);
        WindowlessBattle result = BotBattles.Play(battle);
        if (result.isWon)
            injection.ProcessSuccessBattleResult(_ => isSettled = true);
        else
            injection.ProcessLostBattleResult(() => isSettled = true);
        battle.Release();
        health.Resume();
        game.EndFrame();
        return result;
    }

    public void Dispose() => GameService.Get = null;
}
