/*
 * Runs whole battles in a BattleStage and checks what the display around the field then shows:
 * tooltips, spell buttons, marks on cells, banners and the order of turns. Apart from the test of
 * written experience, a test builds its own stage from a level name and two lists of fighters, and
 * the injection it passes decides who is played by a bot. RunUntil lets time pass until a
 * condition holds, so it often serves as an assertion too, while Run passes a fixed number of
 * seconds. Where a test writes to the rules directly, it also has to bring the views in line,
 * since they keep positions and numbers of their own.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Hud.Initiative;
using Viruzurive.BattleScene.Hud.Results;
using Viruzurive.BattleScene.Hud.Spells;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.BattleScene.Hud;

public sealed class HudTests
{
    [Fact]
    public void What_a_resting_mouse_reads_goes_with_the_last_blow()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["VILLAGE_GUARD"],
            },
            new PlayerAgainstBots()
        );
        SceneManager scene = battle.Scene;
        battle.RunUntil(() => scene.context is { control: ControlPlayer, activeUnit.name: "WREN" });
        // The pointer only moves to the guard's cell and stays there to the end, so nothing the
        // mouse does can take the tooltip away again.
        battle.Post(InputRecord.Move(battle.Place(scene.match.team2.units[0].pos)));
        // This wait proves that the tooltip was there. Without it the last assertion would also
        // pass if none had ever been shown.
        battle.RunUntil(() => scene.uiGameHud.shortTooltip._root.active);
        // The sequence is started directly for team1, so no real blow is needed to reach the end
        // of the battle.
        new WinSequence(scene.match.team1).Start();
        battle.Run(.5f);
        Assert.False(scene.uiGameHud.shortTooltip._root.active);
    }

    [Fact]
    public void A_player_reads_about_a_spell_casts_it_and_ends_the_turn()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["VILLAGE_GUARD"],
            },
            new PlayerAgainstBots()
        );
        SceneManager scene = battle.Scene;
        battle.RunUntil(() => scene.context is { control: ControlPlayer, activeUnit.name: "WREN" });
        Unit wren = scene.context.activeUnit!,
            guard = scene.match.team2.units[0];
        // A known amount of air makes the number after the cast predictable. If the cut cost 4,
        // the display would have to read 5.
        wren.air = 9;
        // The guard is put beside WREN to be in reach. Its place exists twice, in the rules and in
        // the view, so both have to be set, or the click would go to a cell where the guard isn't
        // drawn.
        guard.SetPos(wren.pos + IntVector2.Right);
        scene.groundView.GetUnitById(guard)!.SetPos(guard.pos);
        // The display reads its own copy of the numbers, which doesn't follow a direct write to
        // wren.air until it is synchronised.
        scene.uiStats.SynchAll();
        battle.Run(3);
        Spell cut = wren.spells.First(spell => spell.id == "WREN_TWIN_CUT");
        UiGameHudSpell button = (UiGameHudSpell)scene.uiGameHud.playerTeam.GetSpellView(cut)!;

        // The short tooltip appears when the mouse rests on a fighter; no click is needed.
        battle.Post(InputRecord.Move(battle.Place(guard.pos)));
        battle.Run(1);
        Assert.True(scene.uiGameHud.shortTooltip._root.active);
        Assert.Contains($"{guard.hp}/{guard.maxhp}", scene.uiGameHud.shortTooltip._text.text, StringComparison.Ordinal);
        // No time is run between this move and the check, so the tooltip has to be gone by the
        // time Post returns.
        battle.Post(InputRecord.Move(WindowStage.Middle(button)));
        Assert.False(scene.uiGameHud.shortTooltip._root.active);

        // Holding a spell's button shows its description and must not cast it.
        battle.Stage.Hold(WindowStage.Middle(button), 1);
        Assert.Null(scene.context.activeSpell);
        battle.Stage.Click(WindowStage.Middle(button));
        battle.Run(.5f);
        // The click aims at the centre of the guard's cell as the view places it, turned into a
        // screen point by the main camera.
        Vector3 place = scene.groundView.GetCellView(guard.pos)!.particleCenter.position;
        battle.Stage.Click(scene.cameras.main.WorldToScreen(new(place.X, place.Y)));
        // Both conditions are needed: the spell must count as used, and the display must take
        // input again, as the later clicks depend on that.
        battle.RunUntil(() => wren.IsSpellUsed(cut) && scene.uiGameHud.InputEnabled);
        Assert.Equal($"{9 - cut.air(wren)}", scene.uiGameHud.playerTeam.windObj.text);
        Assert.True(guard.hp < guard.stat[Stat.MaxHp].value);
        // The number kept for the display must have followed the blow too, without another call to
        // SynchAll.
        Assert.Equal(guard.hp, scene.uiStats.Get(guard).hp);

        // A second click on the spell's button is refused by the button alone. Words would keep others from being shown.
        battle.Stage.Click(WindowStage.Middle(button));
        battle.Run(.3f);
        Assert.False(scene.uiManager.Notification.shortCenter.isLocked);

        battle.Stage.Click(WindowStage.Middle(scene.uiGameHud.turnEndButton));
        battle.RunUntil(() => scene.context.activeUnit == guard);
    }

    /// <summary>
    /// The guard has the turn while the pointer rests on one of WREN's spells. The sign over the
    /// guard must still be the one for an attack, so sides are judged from the owner of the spell
    /// and not from whoever is acting.
    /// </summary>
    [Fact]
    public void An_attack_marks_foes_as_foes_while_they_have_the_turn()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["VILLAGE_GUARD"],
            },
            new PlayerAgainstBots()
        );
        SceneManager scene = battle.Scene;
        battle.RunUntil(() => scene.context is { control: ControlPlayer, activeUnit.name: "WREN" });
        Unit wren = scene.context.activeUnit!,
            guard = scene.match.team2.units[0];
        guard.SetPos(wren.pos + IntVector2.Right);
        scene.groundView.GetUnitById(guard)!.SetPos(guard.pos);
        battle.Run(3);
        battle.Stage.Click(WindowStage.Middle(scene.uiGameHud.turnEndButton));
        battle.RunUntil(() => scene.context.activeUnit == guard);
        battle.Run(.3f);

        Spell cut = wren.spells.First(spell => spell.id == "WREN_TWIN_CUT");
        battle.Post(InputRecord.Move(WindowStage.Middle((UiGameHudSpell)scene.uiGameHud.playerTeam.GetSpellView(cut)!)));
        battle.RunUntil(() => battle.Stage.world.scenes.FindAll<UnitTargetSelectorView>().Any());
        // Single also demands that just one fighter is marked, which is the guard beside WREN.
        SceneObject mark = battle.Stage.world.scenes.FindAll<UnitTargetSelectorView>().Single().sceneObject;
        Assert.Contains(mark.FindAll<SpriteRenderer>(), sign => sign.sprite?.name == "pointer/swords");
    }

    [Fact]
    public void A_hero_in_a_coat_is_called_by_his_name()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN_ON_LEAVE", "SIGRUN"],
                enemy = ["VILLAGE_GUARD"],
            },
            new PlayerAgainstBots()
        );
        // The expected name comes from the hero WREN, while the fighter in the battle has the id
        // WREN_ON_LEAVE. The test therefore fails if the display looks up a name of the variant's
        // own that differs.
        string name = Localization.Loc(GameService.HeroManager.GetById("WREN")!.locShortNameId);
        battle.RunUntil(() => battle.Scene.context is { control: ControlPlayer, activeUnit.hero.id: "WREN_ON_LEAVE" });
        Assert.Equal(name, battle.Scene.uiGameHud.playerTeam.nameObj.text);

        // Units stand in the order of the player list, so index 1 is SIGRUN. The description of
        // her spell has to end with the name of the ally it would reach.
        Unit sigrun = battle.Scene.match.team1.units[1];
        Assert.EndsWith(
            name,
            SpellsLocalizationHelper.DescribeClick(sigrun, sigrun.GetSpellById("SIGRUN_RELIEF")!),
            StringComparison.Ordinal
        );
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void Every_fighter_s_name_has_room(string language)
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["VILLAGE_GUARD"],
            },
            starts: false
        );
        ((TextSheets)Localization.table!).language = language;
        // The battle is never started here. One unit is given each hero in turn, and the views are
        // filled by direct calls.
        SceneManager scene = battle.Scene;
        Unit unit = scene.match.team1.units[0];
        NotificationShort banner = scene.uiManager.Notification.@short;
        // Findings are collected over all heroes and asserted once at the end, so one failure
        // lists every text that is too long instead of only the first.
        List<(string, string)> tooLong = [];
        foreach (HeroPropertiesSrc hero in GameService.HeroManager.heroes)
        {
            unit.hero = new(hero);
            scene.uiGameHud.playerTeam.CreateSpells(unit);
            banner.InitTurnStart(unit);
            tooLong.AddRange([.. Overflows.In(scene.uiGameHud.sceneObject), .. Overflows.In(banner.sceneObject)]);
            // The same banner is refilled with the text for a death, so it has to be measured a
            // second time. The first measurement covered only the start of a turn.
            banner.InitDeath(unit);
            tooLong.AddRange(Overflows.In(banner.sceneObject));
        }
        Assert.Empty(tooLong);
    }

    [Fact]
    public void What_a_resting_mouse_has_been_told_goes_with_whom_it_was_about()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN", "ALDOUS"],
                enemy = ["VILLAGE_GUARD"],
            },
            new PlayerAgainstBots()
        );
        SceneManager scene = battle.Scene;
        battle.RunUntil(() => scene.context is { control: ControlPlayer, activeUnit.name: "WREN" });
        battle.Run(3);
        UiGameHudSpell button = (UiGameHudSpell)scene.uiGameHud.playerTeam.GetSpellView(scene.context.activeUnit!.spells[0])!;
        battle.Post(InputRecord.Move(WindowStage.Middle(button)));
        battle.Run(1);
        Assert.True(button.tooltipObject.active);
        Assert.Contains(scene.groundView.cellViews, IsMarked);

        // The turn is ended without the mouse, which still rests on the button. Only the change of
        // turn can therefore close the tooltip and clear the cells.
        scene.uiGameHud.TurnEndInstant();
        // The display has an active unit of its own. The checks follow as soon as it changes to
        // ALDOUS, which may be before he can be controlled, hence the second wait further down.
        battle.RunUntil(() => scene.uiGameHud.playerTeam.activeUnit!.name == "ALDOUS");
        Assert.False(button.tooltipObject.active);
        Assert.DoesNotContain(scene.groundView.cellViews, IsMarked);

        battle.RunUntil(() => scene.context is { control: ControlPlayer, activeUnit.name: "ALDOUS" });
        battle.Run(3);
        UiGameHudInitiativeAvatar next = scene.uiGameHud.FindInitiativeAvatar(scene.match.team2.units[0])!;
        battle.Post(InputRecord.Move(WindowStage.Middle(next)));
        battle.Run(1);
        Assert.True(scene.uiGameHud.shortTooltip._root.active);
        // The avatar is released while the pointer is still on it. The tooltip and the marks have
        // to vanish within this call, as no time is run before the checks.
        next.Release();
        Assert.False(scene.uiGameHud.shortTooltip._root.active);
        Assert.DoesNotContain(scene.groundView.cellViews, IsMarked);

        // A cell view without art counts as unmarked. Otherwise either of the two attack tiles is
        // enough.
        static bool IsMarked(GroundCellView view) =>
            view.art is { } art && (art.tile_attack_player.isShown || art.tile_attack_enemy.isShown);
    }

    [Fact]
    public void Who_begins_is_in_sight()
    {
        LevelConfig level = new()
        {
            levelName = "sleeping_giant",
            player = ["ZAFIRA", "BORRAK", "VELL"],
            enemy = ["BANDIT", "MERCENARY", "RIVER_PIRATE"],
        };
        using BattleStage battle = new(level, new TwoPlayers(), seed: 3);
        // Guards the precondition of the test: with this seed and line-up team2 begins. If a
        // change of the rules gives the first turn to team1, the test fails here and needs another
        // seed.
        Assert.Equal(battle.Scene.match.team2, battle.Scene.context.activeTeam);
        // TwoPlayers lets no team be a bot, so the second team gets a ControlPlayer as well. With
        // a bot in its place this wait would miss the first turn.
        battle.RunUntil(() => battle.Scene.context.control is ControlPlayer);
        battle.Run(1);
        Assert.True(SelectionManager.IsCameraFocusObjectVisible(battle.Scene.context.activeUnit!));
    }

    [Fact]
    public void The_boot_empties_only_at_the_step_that_takes_the_last_move_point()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["SKELETON"],
            },
            starts: false
        );
        SceneManager scene = battle.Scene;
        Unit walker = scene.match.team1.units[0];
        // As the battle isn't started, no turn has chosen a unit. Both the context and the display
        // have to be told who is active before a step can be shown.
        scene.context.SetActiveUnit(walker);
        scene.uiGameHud.playerTeam.SetActiveUnit(walker);
        walker.SetPos(new(6, 6));
        scene.groundView.GetUnitById(walker)!.SetPos(walker.pos);

        // The first call walks from (6, 6) to (7, 6) and leaves 2 of 3 points. The second starts
        // at (7, 6), ends at (8, 6) and leaves 0 of 1, so only then may the boot empty.
        Assert.False(IsEmptiedByStep(movePoints: 3));
        Assert.True(IsEmptiedByStep(movePoints: 1));

        bool IsEmptiedByStep(int movePoints)
        {
            (walker.move, walker.luckRefilled) = (movePoints, true);
            scene.uiStats.SynchAll();
            // A way begins with the cell on which the unit stands, so these two entries make one
            // step.
            Routine walk = scene.StartRoutine(scene.steps.Walk(walker, [walker.pos, walker.pos + new IntVector2(1, 0)]));
            bool isSeen = false;
            // The animator is looked at on each pass and a hit is remembered, because its state
            // may have changed again by the time the walk ends.
            battle.RunUntil(() =>
            {
                isSeen |= scene.uiGameHud.hudSpeedbootAnimator.state == "hud_speedboot_down";
                return walk.ended;
            });
            return isSeen;
        }
    }

    [Fact]
    public void The_light_of_an_element_goes_out_although_the_turn_passes_on()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["VILLAGE_GUARD"],
            },
            new PlayerAgainstBots()
        );
        SceneManager scene = battle.Scene;
        battle.RunUntil(() => scene.context is { control: ControlPlayer, activeUnit.name: "WREN" });
        battle.Run(3);
        Image light = scene.uiGameHud.resourcesAnimatorWind.transform.FindChild("Gain")!.sceneObject.Get<Image>();
        scene.uiGameHud.ShowStatEffect(Stat.Air, 0, 0);
        // Short frames of 0.02 seconds let the test look at the light while it is still bright.
        // The next assertion proves that it was on, so that going out means something.
        battle.Run(.1f, frame: .02f);
        Assert.True(light.alpha > .3f);
        // The change of turn begins in the middle of the light's animation. The light must still
        // fade to exactly 0 and not stop half lit.
        scene.StartRoutine(scene.uiGameHud.PlayTurnChange());
        battle.Run(1);
        Assert.Equal(0, light.alpha);
    }

    [Fact]
    public void Waiting_for_the_player_leaves_no_garbage()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["VILLAGE_GUARD"],
            },
            new PlayerAgainstBots()
        );
        battle.RunUntil(() => battle.Scene.context is { control: ControlPlayer, activeUnit.name: "WREN" });
        // The animations at the start of a turn get six seconds to finish first. After that a
        // single step of the whole machine, not just of the display, has to measure 0.
        battle.Run(6);
        Assert.Equal(0, Garbage.Of(() => battle.Stage.machine.Step(.02f)));
    }

    [Fact]
    public void The_bar_tells_who_comes_next()
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN:PVP", "ALDOUS:PVP", "IRIAM:PVP"],
                enemy = ["VILLAGE_GUARD", "POACHER", "BONE_REAPER"],
            },
            new BotsOnly()
        );
        SceneManager scene = battle.Scene;
        Unit? now = null,
            next = null;
        List<string> turns = [],
            promised = [];
        battle.RunUntil(
            () =>
            {
                // A new active unit is compared with the promise read during the turn before. If
                // slot 0 showed POACHER while WREN acted, POACHER is added to both lists when his
                // turn comes.
                if (scene.context.activeUnit != now)
                {
                    // If the promised unit has died meanwhile, another one takes its turn, so that case isn't compared.
                    if (next is { alive: true })
                    {
                        turns.Add(scene.context.activeUnit!.name);
                        promised.Add(next.name);
                    }
                    now = scene.context.activeUnit;
                    next = null;
                }
                // The promise is read again on every pass while somebody has control, so the last
                // one before the change of turn counts. It may rightly change within a turn, for
                // instance when a unit dies.
                if (scene.context.control is not null)
                    next = scene
                        .uiGameHud.sceneObject.FindAll<UiGameHudInitiativeAvatar>()
                        .FirstOrDefault(avatar => avatar.slotIndex == 0)
                        ?.unit;
                return scene.context.winner is not null;
            },
            mostSeconds: 3000
        );
        Assert.Equal(turns, promised);
    }

    /// <summary>
    /// 1500 becomes 1k and not 2k, so the remainder is cut off and not rounded. Below a thousand
    /// the number is written in full.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1500, "1k")]
    [InlineData(2500000, "2kk")]
    public void Experience_is_written_short(int experience, string written) =>
        Assert.Equal(written, VictoryHeroAvatar.GetExperienceString(experience));

    /// <summary>
    /// Ignores isBot and answers false for both teams, so that each is played by hand.
    /// </summary>
    private sealed class TwoPlayers : DefaultBattleInjection
    {
        public override bool IsHeroBot(bool isBot, Team team) => false;
    }

    /// <summary>
    /// Ignores isBot and goes by the team alone: team2 belongs to the bots and team1 to the player.
    /// </summary>
    private sealed class PlayerAgainstBots : DefaultBattleInjection
    {
        public override bool IsHeroBot(bool isBot, Team team) => team == team.match.team2;
    }
}
