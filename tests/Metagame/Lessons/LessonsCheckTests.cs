/*
 * Feeds LessonsCheck small tutorial files with one scenario and compares the first fault it
 * reports with the expected one. Each case supplies one step as JSON, which is put before a common
 * last step and written as Tutorial.json into a fresh folder. A ContentReport on that folder
 * collects the faults.
 */
using Viruzurive.Common.Content;
using Viruzurive.Metagame.Lessons;

namespace Viruzurive.Tests.Metagame.Lessons;

public sealed class LessonsCheckTests : IDisposable
{
    /// <summary>
    /// Completes the scenario SOUP, whose id has to match the one in the file below.
    /// </summary>
    private const string End =
        """{"id": "end", "taskId": "Common/Complete Scenario", "taskParams": "SOUP", "description": {"messagePopup": "TextWithImageTutorialPopup"}}""";

    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// Each step brings its own comma, as End follows it. A null fault means that the step is fine:
    /// a cell such as "2 : 3" may be lit up just like the control "EndTurn".
    /// </summary>
    [Theory]
    [InlineData("""{"id": "a", "taskId": "Common/Tap Anywhere"},""", null)]
    [InlineData("""{"id": "a", "taskId": "Common/Tap Soup"},""", "there is no task 'Common/Tap Soup'.")]
    [InlineData(
        """{"id": "a", "taskId": "Common/Tap Anywhere", "showHighlight": true, "backlights": [{"targetUniqName": "Spoon"}]},""",
        "lights up 'Spoon', which nobody is called."
    )]
    [InlineData(
        """{"id": "a", "taskId": "Common/Tap Anywhere", "showHighlight": true, "backlights": [{"targetUniqName": "2 : 3"}, {"targetUniqName": "EndTurn"}]},""",
        null
    )]
    [InlineData(
        """{"id": "a", "taskId": "Common/Tap Anywhere", "showHighlight": true, "backlights": [{"targetUniqName": "EndTurn", "targetType": "UiElement", "battleCanvasToUiCanvasTransform": true, "battleCameraToUiCanvasTransform": false, "pointerParameters": {"pivot": {"x": 0.5, "y": 1}}}]},""",
        null
    )]
    [InlineData(
        """{"id": "a", "taskId": "Common/Tap Anywhere", "description": {"messagePopup": "TextWithImageTutorialPopup", "messagePopupParameters": "tutorial/ID_SKIP,cook"}},""",
        "there is no picture 'cook'."
    )]
    [InlineData(
        """{"id": "a", "taskId": "Battle/Ask Turn End"},""",
        "never gives the battle back: it has to end with \"Battle/Battle Control\" and 1:1."
    )]
    public void A_step_that_would_leave_the_player_stuck_is_named(string step, string? fault)
    {
        // With two dollar signs only double braces insert a value, and single ones remain JSON.
        // The list of sprites is empty, which is why 'cook' has no picture.
        File.WriteAllText(
            folder["Tutorial.json"],
            $$"""
            {"popupPrefabs": ["UI/TextWithImageTutorialPopup"], "sprites": [], "hints": [{"id": "spoon", "category": "Kitchen"}], "scenarios": [
              {"id": "SOUP", "gameDataSection": "Battle", "activationEventId": "Common/Widget Opened", "activationEventParameters": "SoupView", "reward": "bread", "steps": [{{step}} {{End}}]}]}
            """
        );
        ContentReport report = new(new(folder.path));

        new LessonsCheck().Run(report);

        // Only the first fault counts, and only if it names a file; otherwise the result is null,
        // as it is without faults.
        Assert.Equal(fault, report.Faults.FirstOrDefault() is { File: not null } first ? first.Reason : null);
    }
}
