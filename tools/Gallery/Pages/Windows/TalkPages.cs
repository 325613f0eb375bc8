/*
 * Shows talks of the campaign: one heard again, the list of them, and the one after the war.
 * TalkAgainPage prepares the progress and leaves the opening to Go, which TalksPage replaces.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;
using Viruzurive.Player.Messages;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Messages.Talks;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A talk of the campaign that the player hears again.</summary>
public class TalkAgainPage : GamePage
{
    public override string name => "talk-again";
    /// <summary>
    /// Used for a picture when the request names no time. TalksPage inherits it and needs it, as
    /// its last click has no run after it.
    /// </summary>
    public override float seconds => 1.2f;

    protected override void Play(Stage stage)
    {
        IWarmodeStorage storage = services.Require<IWarmodeStorage>();
        // Province 6 has to be among these, as Go shows its talk.
        foreach (int province in (int[])[1, 6, 12])
            storage.SetProvinceWasConquestByUser(province);
        storage.SetScenarioSpeechArmyConfigStatus("TURNIP_LEVY", "1");
        Go(stage);
    }

    protected virtual void Go(Stage stage)
    {
        IScenarioViewController? talks = null;
        // The controller arrives through a callback, perhaps some frames later, so the stage runs
        // until the variable is set.
        new ScenarioViewControllerCreator(services).Create(created => talks = created);
        RunUntil(stage, () => talks is not null);
        talks!.Show(chapterId: 0, provinceId: 6);
        stage.Run(.5f);
    }
}

/// <summary>The list of all talks of the first chapter that can be heard again.</summary>
public sealed class TalksPage : TalkAgainPage
{
    public override string name => "talks";

    protected override void Go(Stage stage)
    {
        services.Require<Viruzurive.PlayerView.MainScreen.ISettingsController>().Show();
        stage.Run(1);
        stage.Click("settings/ID_COMICS_BUTTON");
        stage.Run(1.5f);
        stage.Click("chapters/ID_CHAPTER_1_NAME");
    }
}

/// <summary>The talk on the player's return to town after the end of the war.</summary>
public sealed class AfterwardsPage : GamePage
{
    public override string name => "afterwards";

    /// <summary>
    /// Written before the game starts, so that it finds the ending due on arrival.
    /// </summary>
    protected override void Prepare(GamePlatform platform) =>
        platform.preferences.SetInMap("collection_" + ComicsStorage.STORAGE_ID, "COM_ENDING", "1");

    protected override void Play(Stage stage)
    {
        // The game opens this talk by itself, so the page waits until its view is on top.
        RunUntil(stage, () => ((IWidgetsStatusProvider)services.Require<UIManager>()).topWidget is IScenarioViewView);
        stage.Run(6.5f);
    }
}
