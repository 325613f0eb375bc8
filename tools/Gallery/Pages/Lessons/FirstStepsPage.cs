using Viruzurive.Engine.Stages;
using Viruzurive.Game.Metagame.Tutorial;
using Viruzurive.Game.Metagame.Tutorial.Messages;
using Viruzurive.Game.Platform;
using Viruzurive.Game.Start;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>The town as somebody sees it who has just won his first battle.</summary>
public class FirstStepsPage(string pageName) : GamePage
{
    public FirstStepsPage() : this("lesson-town") { }

    public override string name => pageName;
    protected override bool isInTown => true;

    protected override void Prepare(GamePlatform platform) => platform.preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_FIRST_BATTLE", "1");

    protected override void Play(Stage stage)
    {
        RunUntil(stage, () => Open<TextWithImageTutorialPopup>(stage) is not null);
        stage.Run(.6f);
    }

    protected static T? Open<T>(Stage stage) where T : TutorialMessage => stage.world.scenes.FindAll<T>().FirstOrDefault(message => message.state == State.Opened);
}

/// <summary>Osbert has welcomed the mayor, and wants him to go.</summary>
public sealed class WayToTheMapPage() : FirstStepsPage("lesson-town-map")
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Click(new Vector2(400, 300));
        stage.Run(1);
    }
}

/// <summary>And on the map.</summary>
public class FirstLetterPage(string pageName) : FirstStepsPage(pageName)
{
    public FirstLetterPage() : this("lesson-map") { }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Click(new Vector2(400, 300));
        stage.Run(1);
        stage.Click(stage.world.scenes.FindObject("Conquest")!.rectangle.worldMiddle);
        RunUntil(stage, () => stage.world.scenes.Find<GameRunner>() is { currentRegime: GameRegime.Warmode, isLoading: false });
        stage.Run(2);
        foreach (Vector2 at in (Vector2[])[new(640, 190), new(640, 190), new(300, 410)])   // what the land is like, and off to it
        {
            stage.Click(at);
            stage.Run(1.5f);
        }
        RunUntil(stage, () => Open<TextWithImageTutorialPopup>(stage) is not null);
        stage.Run(1);
        if (name == "lesson-map") return;
        stage.Click(new Vector2(400, 300));
        stage.Run(1);
        stage.Click(new Vector2(262, 145));
        stage.Run(2);
    }
}

public sealed class FirstTeamPage() : FirstLetterPage("lesson-team");
