using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Game.Metagame.BattleSetup;
using Viruzurive.Game.Metagame.General;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.Health;
using Viruzurive.Game.Metagame.Warmode.Battles;
using Viruzurive.Game.Metagame.Warmode.Provinces;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>Battles of a player who has no window: bots fight for him, and all that follows is as if he had fought himself.</summary>
public sealed class WindowlessBattles : IDisposable
{
    private readonly WindowlessGame game;
    private readonly GameService rules;
    private readonly ContentFolder content = ContentFolder.Find();

    public WindowlessBattles(WindowlessGame game)
    {
        this.game = game;
        rules = new(BattleContent.Load(content), game.Get<IConfigsRepository>().GetConfig<IGameConfig>("")!);
        rules.Start();
    }

    /// <summary>What can be attacked now, and by whom.</summary>
    public ProvinceAttack attack => new(game.services);

    /// <returns>Whether it was won. By then all of it is saved.</returns>
    public bool Fight(IProvince province, int seed)
    {
        HeroesHealthProvider health = game.Get<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        health.Suspend();
        BotsForBoth injection = new(game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY));
        LevelConfig level = ((IBattleConfig)attack.SetUp(province, injection)).ToLevel();
        injection.Initialize(game.services);
        BotBattle battle = new(level, GroundJson.Load(content, level.levelName), new(seed), injection);
        // A player's heroes wait for him, except where another player meets them.
        foreach (Unit unit in battle.match.team1.units)
            if (GameService.HeroManager.GetById(unit.name) is { } hero) unit.aiNode = GameService.AiSchemesManager.CreateScheme(hero.pvpAiScheme, hero.pvpAiVar);
        injection.OnLevelStarted();
        while (!battle.isOver) battle.PlayTurn();
        bool isWon = battle.context.winner == battle.match.team1;
        if (isWon) injection.ProcessSuccessBattleResult(static _ => { });
        else injection.ProcessLostBattleResult(static () => { });
        battle.Release();
        health.Resume();
        game.EndFrame();
        return isWon;
    }

    public void Dispose() => rules.Release();

    private sealed class BotsForBoth(IHeroesRepository heroesRepository) : WarmodeInjection(heroesRepository)
    {
        public override bool isWarmode => false;
        public override bool IsHeroBot(bool isBot, Team team) => true;
    }
}
