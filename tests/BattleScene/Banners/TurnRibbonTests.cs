/*
 * Follows the enemy's turns on the real scene and checks in which order the player sees them: the
 * ribbon that names a unit, the greeting, the deeds and a death. The tests bring a battle to the
 * wanted point, then let RunUntil step it by a tenth of a second and look at the banners and
 * figures before each step. Conditions passed to RunUntil therefore also assert and take notes,
 * not just tell when to stop.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleView;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Talks;

namespace Viruzurive.Tests.BattleScene.Banners;

/// <summary>What the player sees of the enemy's turns.</summary>
public sealed class TurnRibbonTests
{
    [Fact]
    public void Who_dies_as_his_turn_begins_has_been_named_before()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["MOREL"],
                enemy = ["VILLAGE_GUARD", "POACHER"],
            }
        );
        SceneContext context = battle.Scene.context;
        AwaitPlayer(battle);
        Unit morel = context.activeUnit!,
            guard = battle.Scene.match.team2.units[0];
        // Two or three steps away, so the cloud is cast at the guard without the caster standing
        // next to him.
        GroundCell near = battle.Scene.match.ground.cells.First(cell =>
            cell.IsUnitPassable() && (cell.pos - morel.pos).IsoLength() is 2 or 3
        );
        GameService.GameControl.MovePlayerLogic(near, guard, pickupToken: true);
        morel.air = morel.earth = 9;
        guard.lastEvadeModifier = -100;
        battle.Scene.StartRoutine(battle.Scene.steps.Cast(morel, morel.GetSpellById("MOREL_PUFFBALL")!, near));
        battle.RunUntil(() => !battle.Scene.steps.isActing);
        // The spell must have left a buff on him. With 1 health, set below, that buff is what
        // kills him as his turn begins.
        Assert.NotEmpty(guard.buffs);
        guard.hp = 1;

        NotificationShort ribbon = battle.Scene.uiManager.Notification.@short;
        // Built from the same localized texts as the ribbon's, so the test doesn't depend on the
        // language.
        string his = string.Format(null, Localization.Loc("notify_turn_enemy", Localization.Dir.ui), Localization.Loc(guard.hero.locId));
        bool isNamed = false;
        battle.Scene.uiGameHud.TurnEndInstant();
        battle.RunUntil(() =>
        {
            // The poacher's turn uses the same ribbon, so its text has to match as well as its
            // lock.
            bool isSeen = ribbon.isLocked && ribbon.text.text == his,
                hasFallen = battle.Scene.groundView.GetUnitById(guard)!.deathIsShown;
            Assert.False(isSeen && hasFallen, "He gets a turn over his grave.");
            isNamed |= isSeen;
            // If the player has the first turn, he ends it, so that the enemy gets his.
            if (context.control is ControlPlayer { state: ControlPlayer.State.WAIT })
                battle.Scene.uiGameHud.TurnEndInstant();
            return hasFallen;
        });
        // Without this the test would also pass if the guard fell and had never been named.
        Assert.True(isNamed);
        battle.Run(5);
    }

    [Fact]
    public void An_enemy_who_begins_is_announced_and_greets_before_he_acts()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["POACHER"],
                startTeam = "enemy",
            },
            starts: false
        );
        // The battle hasn't started yet, so the greeting is in place before the enemy's first
        // turn. The provider holds the dialog, and the JSON below picks it by its id, "toll".
        GameService.ScenarioSpeechManager.InitWith(
            new ScenarioSpeechProvider([new() { id = "toll", dialog = [new() { heroId = "poacher", locId = "FORD_TOLL_1" }] }])
        );
        GameService.ScenarioSpeechManager.InitWith("""{"speech": [{"id": "toll"}]}""");
        List<string> seen = [];
        // Attached before StartGame, so that the first choice can't be missed.
        battle.Scene.steps.OnChoiceTaken += _ => Note("acts");
        BattleInjection.current!.StartGame();
        NotificationHelper banners = battle.Scene.uiManager.Notification;
        // Looks at the banners in the expected order. If two became visible within one step, they
        // would be noted in the order of these checks.
        battle.RunUntil(() =>
        {
            if (banners.round.canvasGroup.interactable)
                Note("round");
            if (banners.@short.isLocked)
                Note("turn");
            if (battle.Scene.uiManager.ScenarioSpeechView.isBusy)
                Note("greets");
            return seen.Contains("acts");
        });
        Assert.Equal(["round", "turn", "greets", "acts"], seen);

        void Note(string happened)
        {
            // Keeps the first sighting only, since a banner stays visible over many steps.
            if (!seen.Contains(happened))
                seen.Add(happened);
        }
    }

    /// <summary>Only the steps are quicker: time runs as always.</summary>
    [Fact]
    public void With_quick_steps_the_enemys_blows_are_seen_as_usual()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["SQUIRE"],
                enemy = ["CORVIN", "ORLEN", "SIGRUN"],
            },
            new BotsOnly()
        );
        GameService.FastMove = true;
        // Waits for the first enemy turn led by the AI. From then until a unit of the player's
        // side is active, the time scale is checked before each step.
        battle.RunUntil(() => battle.Scene.context is { control: ControlAi, activeUnit.team.isPlayers: false });
        battle.RunUntil(() =>
        {
            Assert.Equal(1, battle.Scene.world.time.scale);
            return battle.Scene.context.activeUnit is { team.isPlayers: true };
        });
    }

    private static void AwaitPlayer(BattleStage battle) =>
        battle.RunUntil(() => battle.Scene.context.control is ControlPlayer { state: ControlPlayer.State.WAIT });
}
