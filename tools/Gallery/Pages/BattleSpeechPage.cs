/*
 * Shows speech over a battle at the player's turn. A remark comes from the speaker's own template,
 * a talk from the dialog whose id is the page's talk, and both configs are loaded from the stage's
 * resources. BattleStoryPage reuses the talk with another id and adds the winners' celebration.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.BattleScene.Speech;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>A fighter's remark over the battle.</summary>
public sealed class BattleRemarkPage : BattleHudPage
{
    public override string name => "battle-remark";

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        RandomSpeechConfig remarks = stage.world.resources.Load<RandomSpeechConfig>("Configs/RandomSpeech")!;
        // A fixed fighter and, below, the last line of his template, so the remark doesn't depend
        // on chance.
        Unit speaker = scene.match.team1.units[^1];
        RandomSpeechTemplate own = remarks.templates.First(template => template.id == speaker.hero.randomSpeechTemplate);
        scene.uiGameHud.randomSpeechView.Show(new(speaker, own, own.items[^1], 0), null, null);
    }
}

/// <summary>A written talk in which both sides speak.</summary>
public class BattleTalkPage : BattleHudPage
{
    public override string name => "battle-talk";
    public override float seconds => 1.2f;

    protected virtual string talk => "ford_toll";

    public override void Build(Stage stage)
    {
        base.Build(stage);
        ScenarioSpeechConfig talks = stage.world.resources.Load<ScenarioSpeechConfig>("Configs/ScenarioSpeech")!;
        // First throws when no dialog has this id, so an override of talk must name one from the
        // config.
        SceneManager.Get!.uiManager.ScenarioSpeechView.Show(talks.dialogs.First(written => written.id == talk), null);
    }
}

/// <summary>A conversation after a battle, with people who weren't on the field.</summary>
public sealed class BattleStoryPage : BattleTalkPage
{
    public override string name => "battle-story";

    protected override string talk => "island_in_the_ice_read";

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        // The base has already shown the talk; room is made above it before the celebration
        // begins.
        scene.uiManager.ScenarioSpeechView.LeaveTopFree();
        new Celebration(scene).Begin(scene.match.team1, isOurs: true);
    }
}
