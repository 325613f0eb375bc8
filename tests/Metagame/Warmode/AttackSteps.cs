using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Speech;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>A player who is in a hurry to fight.</summary>
internal static class AttackSteps
{
    public static void EnterWarmode(this GameStage game)
    {
        // Other windows may open first, so this waits until the main screen is on top.
        game.RunUntil(() =>
            game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false }
            && UIManager.main is IWidgetsStatusProvider { topWidget: Widget { isScreen: true } }
        );
        game.Services.Require<IWarmodeStorage>().warmodeWorldWatched = true;
        game.Runner.StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        game.Run(.3f); // what the server is asked comes first
        game.RunUntil(() => !game.Services.Require<IHoleAnimationsHandler>().isAnimationsRunning);
        game.Run(.1f); // badges come with the next frame
    }

    /// <summary>Goes straight into the battle for the first province, up to the player's first turn.</summary>
    public static void StartFirstBattle(this GameStage game)
    {
        ProvinceAttack attack = new(game.Services);
        game.Runner.StartBattleRegime(attack.SetUp(attack.targets.First()));
        game.RunUntil(
            () =>
                SceneManager.Context is { control: not null, activeUnit: { } unit }
                && unit.team == SceneManager.Match!.team1
                && !game.Runner.isLoading,
            60
        );
        game.Run(1);
    }

    /// <summary>Attacks the first province with the strongest heroes, and answers all questions on the way.</summary>
    public static void Attack(this GameStage game)
    {
        ProvinceAttack attack = new(game.Services);
        WarmodeAttackModel model = game.Services.Require<WarmodeAttackModel>();
        model.SetProvince(game.Victim(attack.targets.First()));
        foreach (string hero in model.GetAttackTeam())
            model.RemoveHeroFromAttackTeam(hero);
        foreach (string hero in attack.team)
            model.TryAddHeroToAttackTeam(hero);
        model.StartBattle();
        foreach (string answer in (string[])["ui/ID_YES", "boosters/ID_START"])
            if (!game.Runner.isLoading)
                game.Click(answer);
    }

    /// <summary>Reads what the province's defenders say, until the player has his first turn.</summary>
    public static SceneContext HearGreeting(this GameStage game)
    {
        game.RunUntil(() => SceneManager.UiManager is { ScenarioSpeechView.isBusy: true }, 60);
        ScenarioSpeechView speech = SceneManager.Running.uiManager.ScenarioSpeechView;
        game.RunUntil(() =>
        {
            if (speech.isBusy)
                game.Stage.Press(Key.Enter);
            return !speech.isBusy && SceneManager.Context?.control is not null;
        });
        return SceneManager.Context!;
    }

    /// <summary>Attacks the first province from the map, and loses.</summary>
    public static void LoseBattle(this GameStage game)
    {
        SceneContext context = game.AttackFirstProvince();
        foreach (Unit unit in context.match.team1.units.ToArray())
        {
            unit.hp = 0;
            SceneManager.Running.playback.Start(
                StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, unit, killer: null))
            );
        }
        SceneManager.Running.uiGameHud.TurnEndInstant();
        game.RunUntil(() => context.match.winProcessed);
        game.Run(5);
        game.Stage.Press(Key.Enter); // the player has read that he has lost
        game.Run(10); // until the result stands
    }

    /// <summary>Attacks the first province from the map, and waits until the player can act.</summary>
    public static SceneContext AttackFirstProvince(this GameStage game)
    {
        ProvinceAttack attack = new(game.Services);
        game.Runner.StartBattleRegime(attack.SetUp(attack.targets.First()));
        return game.HearGreeting();
    }

    public static void ReturnToMap(this GameStage game)
    {
        game.RunUntil(() =>
        {
            if (SceneManager.Match is not null)
                game.Stage.Press(Key.Enter);
            return game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false };
        });
        game.Run(1);
        HeroesHealthProvider health = game.Services.Require<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        foreach (IHero hero in game.Services.Require<IHeroesRepository>().unlockedUserHeroes)
            health.HealHero(hero.id);
    }

    public static VictimProvince Victim(this GameStage game, IProvince province, Action<int>? ownerChanged = null) =>
        new(
            province,
            new ProvinceInfoBuilder(game.Services.Require<ICurrencyRepository>(), game.Services.Require<IInterpreter>()),
            ownerChanged
        );
}
