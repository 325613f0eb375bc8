using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Hud.Results;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Canvas;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Tests.BattleScene;

/// <summary>From the last blow until the player leaves.</summary>
public sealed class ResultTests
{
    private static readonly Vector2 anywhere = new(300, 300);

    [Theory]
    [InlineData(.7f)] // while the winners cheer
    [InlineData(2.8f)] // while the victory is announced
    [InlineData(4.6f)] // while the heads appear
    [InlineData(15)] // when all is there
    public void The_first_click_shows_all_and_the_second_leads_home(float seconds)
    {
        bool hasLeft = false;
        using BattleStage battle = Begin(new Learned { left = () => hasLeft = true });
        UiVictoryPopup result = battle.Scene.uiManager.Notification.victoryPopup;
        new WinSequence(battle.Scene.match.team1).Start();
        battle.Run(seconds, frame: .05f);
        if (seconds < 10)
        {
            battle.Drag(anywhere);
            battle.Run(4, frame: .05f);
        }
        Assert.Equal((false, 1), (hasLeft, result.notes.alpha));
        Assert.All(result.iconsRoot.FindAll<CanvasGroup>(), hero => Assert.Equal(1, hero.alpha));
        Assert.Equal((false, true), (result.victory.active, result.dusk.active)); // the winners stay
        battle.Drag(anywhere);
        battle.Run(1);
        Assert.True(hasLeft);
    }

    [Fact]
    public void Whoever_goes_on_clicking_still_sees_what_he_has_got()
    {
        double seen = 0;
        bool hasLeft = false;
        using BattleStage battle = Begin(new Learned { left = () => hasLeft = true });
        UiVictoryPopup result = battle.Scene.uiManager.Notification.victoryPopup;
        new WinSequence(battle.Scene.match.team1).Start();
        for (int i = 0; i < 100 && !hasLeft; i++)
        {
            battle.Drag(anywhere);
            battle.Run(.2f, frame: .05f);
            seen += result.notes.alpha == 1 ? .2 : 0;
        }
        Assert.True(hasLeft);
        Assert.InRange(seen, .4, 2);
    }

    /// <summary>The first battle of all is one of these.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_victory_that_brings_nothing_home_keeps_its_sign_until_the_player_goes_on(bool isHurried)
    {
        bool hasLeft = false;
        using BattleStage battle = Begin(new DefaultBattleInjection { left = () => hasLeft = true });
        NotificationHelper banners = battle.Scene.uiManager.Notification;
        new WinSequence(battle.Scene.match.team1).Start();
        battle.Run(.7f, frame: .05f);
        if (isHurried)
            battle.Drag(anywhere);
        battle.Run(15, frame: .05f);
        Assert.Equal((false, 1, true), (hasLeft, banners.victory.canvasGroup.alpha, banners.victory.tapToCloseGo.active));
        Assert.Equal(0, banners.victoryPopup.Get<CanvasGroup>().alpha);
        battle.Drag(anywhere);
        battle.Run(1);
        Assert.True(hasLeft);
    }

    [Fact]
    public void A_victory_that_the_server_refuses_is_told_as_a_defeat()
    {
        using BattleStage battle = Begin(new Refused());
        UiVictoryPopup result = battle.Scene.uiManager.Notification.victoryPopup;
        new WinSequence(battle.Scene.match.team1).Start();
        battle.RunUntil(() => result.Get<CanvasGroup>().alpha == 1);
        Assert.Equal((false, true, false), (result.victory.active, result.defeat.active, result.dusk.active));
        Assert.Equal(0, battle.Scene.uiManager.Notification.victory.canvasGroup.alpha);
    }

    [Fact]
    public void The_last_one_to_fall_is_named_before_the_result()
    {
        using BattleStage battle = Begin(new DefaultBattleInjection());
        SceneManager scene = battle.Scene;
        Unit striker = scene.match.team1.units[0],
            last = scene.match.team2.units[0];
        last.SetPos(striker.pos + new IntVector2(1, 0));
        (last.hp, last.lastEvadeModifier, striker.air) = (1, -1000, 9);
        scene.context.SetActiveUnit(striker);
        ControlPlayer player = new(scene);
        scene.context.ActivateControl(player);
        battle.Run(1);
        player.StartSpell(striker, striker.spells.First(static spell => spell.id == "WREN_TWIN_CUT"), last.cell);

        NotificationShort banner = scene.uiManager.Notification.@short;
        battle.RunUntil(() => banner.isLocked);
        Assert.StartsWith(Localization.Loc("ui/notify_enemy_unit_dead"), banner.text.text);
        Assert.False(scene.match.winProcessed);
        battle.RunUntil(() => scene.match.winProcessed);
    }

    private static BattleStage Begin(DefaultBattleInjection injection) =>
        new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN", "ALDOUS"],
                enemy = ["VILLAGE_GUARD"],
            },
            injection,
            starts: false
        );

    internal sealed class Learned : DefaultBattleInjection
    {
        public override int GetExperience(string heroId) => 7;
    }

    private sealed class Refused : DefaultBattleInjection
    {
        public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback) => resultAppliedCallback(false);
    }
}
