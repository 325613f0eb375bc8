/*
 * Goes from war mode into a battle, loses it on purpose and comes back. LoseBattle has to start in
 * war mode, where the constructor and Return leave the game, and Return clears away the end of the
 * battle and heals the heroes for the next one. One test looks at the tip offered after a defeat,
 * the other at what five laps leave behind.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.Health;
using Viruzurive.Game.Metagame.Warmode;
using Viruzurive.Game.Metagame.Warmode.Battles;
using Viruzurive.Game.Metagame.Warmode.Tips;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Game.Metagame.Warmode;

/// <summary>From the list of provinces into a battle, and back to it.</summary>
public sealed class BattleLapTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    public BattleLapTests()
    {
        game = new(folder.path, toMenu: true);
        game.EnterWarmode();
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void After_a_defeat_somebody_knows_better()
    {
        LoseBattle();
        game.Click("ui/ID_LEVEL_TIP");
        game.Run(1);
        game.Stage.Press(Key.Escape);   // closes the tip alone
        game.Run(2);
        Assert.Equal((State.Closed, 1), (game.Stage.world.scenes.Find<WarmodeTipView>()!.state, game.Services.Require<IWarmodeStorage>().tipsWatchedTotal));
        // The match is still there, so Escape has closed the tip and not the battle's end behind
        // it.
        Assert.NotNull(SceneManager.Match);
        Return();
    }

    [Fact]
    public void One_battle_after_the_other_leaves_nothing_behind()
    {
        string? second = null;
        for (int lap = 1; lap <= 5; lap++)
        {
            LoseBattle();
            Return();
            // The census is taken after the second lap, when what is loaded once is there; three
            // more laps must add nothing to it.
            if (lap == 2) second = Census.Take(game);
        }
        Assert.Equal(second, Census.Take(game));
    }

    private void LoseBattle()
    {
        ProvinceAttack attack = new(game.Services);
        game.Runner.StartBattleRegime(attack.SetUp(attack.targets.First()));
        SceneContext context = game.HearGreeting();
        // Copied, so that the loop doesn't depend on a list which the deaths may change.
        foreach (Unit unit in context.match.team1.units.ToArray())
        {
            unit.hp = 0;
            SceneManager.Running.playback.Start(StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, unit, killer: null)));
        }
        SceneManager.Running.uiGameHud.TurnEndInstant();
        game.RunUntil(() => context.match.winProcessed);
        game.Run(6);
        game.Stage.Press(Key.Enter);   // the banner
        game.Run(4);
    }

    private void Return()
    {
        game.RunUntil(() =>
        {
            // Enter goes through whatever the end of the battle shows, and stops with the match,
            // so that it doesn't press anything in war mode.
            if (SceneManager.Match is not null) game.Stage.Press(Key.Enter);
            return game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false };
        });
        game.Run(1);
        HeroesHealthProvider health = game.Services.Require<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        // All of the player's heroes fell in the defeat; healing them lets the next lap begin like
        // the one before.
        foreach (IHero hero in game.Services.Require<IHeroesRepository>().unlockedUserHeroes) health.HealHero(hero.id);
    }
}
