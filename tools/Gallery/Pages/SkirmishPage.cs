/*
 * Starts a battle from the menu without naming a map, and waits until the level's setup is there
 * and loading is over.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Skirmish;

namespace Viruzurive.Gallery.Pages;

public class SkirmishPage : GamePage
{
    public override string name => "skirmish";
    protected override bool isInMenu => true;

    protected override void Play(Stage stage)
    {
        GameFlow.Instance!.StartBattle();
        RunUntil(stage, () => stage.world.scenes.Find<UiLevelConfig>() is not null && !GameFlow.Instance!.isLoading);
    }
}
