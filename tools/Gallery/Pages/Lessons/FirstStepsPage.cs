/*
 * Plays the town's lessons through LessonMayor, one act at a time, until a tutorial message shows
 * the wanted text. Prepare writes the profile before the game starts, and Play then alternates
 * between looking for the text and acting. The small classes at the end differ only in the page's
 * name and the text at which they stop.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Player.Lessons;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>The tutorial in the town, played up to the moment at which Osbert says this text.</summary>
public abstract class FirstStepsPage(string pageName, string textId) : GamePage
{
    private const int MostActs = 200;
    private const float SecondsToRead = .7f;

    public override string name => pageName;

    /// <summary>
    /// Enters the battle's lesson in the stored map of tutorials, so that the profile has it on
    /// record when the game reads it.
    /// </summary>
    protected override void Prepare(GamePlatform platform) =>
        platform.preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_Battle_Tutor", "1");

    protected override void Play(Stage stage)
    {
        LessonMayor mayor = new(stage);
        // Labels hold the translated words and not the id, so the id is translated first and the
        // two are compared exactly.
        string words = Localization.Loc("tutorial/" + textId);
        for (
            int acts = 0;
            !stage
                .world.scenes.FindAll<TutorialMessage>()
                .Any(message => message.state == State.Opened && message.sceneObject.FindAll<Label>().Any(label => label.text == words));
            acts++
        )
        {
            // Gives up after 200 acts, which is 200 * .7 = 140 seconds of play; the text is looked
            // for once more after the last act.
            if (acts == MostActs)
                throw new TimeoutException($"Osbert never says {textId}.");
            mayor.Act();
            stage.Run(SecondsToRead);
        }
        stage.Run(SecondsToRead);
    }
}

public sealed class WelcomePage() : FirstStepsPage("lesson-town", "ID_STEPS_1");

public sealed class WayToTheMapPage() : FirstStepsPage("lesson-town-map", "ID_STEPS_2");

public sealed class FirstLetterPage() : FirstStepsPage("lesson-map", "ID_STEPS_3");

public sealed class FirstTeamPage() : FirstStepsPage("lesson-team", "ID_STEPS_5");

public sealed class FirstPostagePage() : FirstStepsPage("lesson-postage", "ID_STEPS_7");

public sealed class FirstHousePage() : FirstStepsPage("lesson-house", "ID_STEPS_BENCH");

public sealed class FirstBandagePage() : FirstStepsPage("lesson-bandage", "ID_STEPS_10");
