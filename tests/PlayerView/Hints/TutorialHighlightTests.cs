/*
 * Checks the sheet that highlights something during a lesson: its hand stays on the screen and
 * swings to and fro, and clicks reach what is shown but not a smaller button on it. The test class
 * is itself the provider of settings. A test must therefore set the shown object before it makes
 * the sheet visible, because the sheet gets its target from here.
 */
using Viruzurive.PlayerView.Hints;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.PlayerView.Hints;

/// <summary>What a lesson points at stays in sight, wherever it lies.</summary>
public sealed class TutorialHighlightTests : IBacklightSettingsProvider
{
    private SceneObject? shown;

    [Theory]
    [InlineData(640, 360)]
    [InlineData(415, 30)] // the coin of the first province
    [InlineData(60, 600)] // an announcement below the town's name
    public void The_hand_stays_on_the_screen(float x, float y)
    {
        using WindowStage game = new();
        TutorialHighlight sheet = game.Make<TutorialHighlight>("Metagame/UI/Prefabs/TutorialHighlight");
        shown = new("Shown", game.Manager.transform, rectangle: true);
        // Moves the corner back by half of the size, so the square of 40 has its middle at the
        // given point. For (415, 30) it reaches from (395, 10) to (435, 50), close to the edge.
        shown.rectangle.Pin(Vector2.Zero, new(x - 20, y - 20), new(40));
        sheet.MakeVisible(new TutorialHighlightSettings(true, true, false, this), 0);
        game.Run(1);

        Span<Vector2> corners = stackalloc Vector2[4];
        game.Stage.world.scenes.Find<BacklightPointer>()!.handPointer.rectangle.GetWorldCorners(corners);
        // Only the height is checked, against a screen of 720. One corner outside is enough to
        // fail.
        foreach (Vector2 corner in corners)
            Assert.InRange(corner.Y, 0, 720);
    }

    [Fact]
    public void The_hand_goes_a_second_out_and_a_second_back()
    {
        using WindowStage game = new();
        TutorialHighlight sheet = game.Make<TutorialHighlight>("Metagame/UI/Prefabs/TutorialHighlight");
        shown = new("Shown", game.Manager.transform, rectangle: true);
        shown.rectangle.Pin(Vector2.Zero, new(400, 300), new(40));
        sheet.MakeVisible(new TutorialHighlightSettings(true, true, false, this), 0);
        List<int> way = [];
        for (int i = 0; i < 4; i++)
        {
            game.Run(.5f);
            way.Add((int)MathF.Round(game.Stage.world.scenes.Find<BacklightPointer>()!.handPointer.rectangle.anchoredPosition.Y));
        }

        // Sampled each half second: halfway out, fully out at 10, halfway back, home. Rounding
        // absorbs what the length of a frame adds.
        Assert.Equal([5, 10, 5, 0], way);
    }

    [Theory]
    [InlineData(600, 320, 1)]
    [InlineData(690, 410, 0)] // its question mark
    public void A_smaller_button_on_what_is_shown_does_not_count_as_it(float x, float y, int expected)
    {
        using WindowStage game = new();
        TutorialHighlight sheet = game.Make<TutorialHighlight>("Metagame/UI/Prefabs/TutorialHighlight");
        int clicks = 0;
        shown = game.Manager.transform.AddIconButton("button/round", "question", () => clicks++, "Shown").sceneObject;
        shown.rectangle.Pin(Vector2.Zero, new(540, 260), new(200));
        // Adds 10 where the large button adds 1, so the count tells which of them was hit. An
        // expected 0 means that neither was.
        Button about = shown.transform.AddIconButton("button/round", "question", () => clicks += 10, "Info").Free();
        // Sits in the far corner of the large button, which spans 540 to 740 by 260 to 460. The
        // point (690, 410) hits it and (600, 320) does not.
        about.sceneObject.rectangle.Pin(Vector2.One, Vector2.Zero, new(60));
        sheet.MakeVisible(new TutorialHighlightSettings(true, true, false, this), 0);
        game.Run(1);

        game.Stage.Click(new(x, y));

        Assert.Equal(expected, clicks);
    }

    /// <summary>
    /// Builds the settings at each call from the object shown at that time. The hand is aligned to
    /// the middle of the target.
    /// </summary>
    IReadOnlyList<IBacklightSettings> IBacklightSettingsProvider.Get() =>
        [
            new BacklightSettings(
                new()
                {
                    autoClickAreaSize = true,
                    alignment = Vector2.Zero,
                    pivot = Vector2.Zero,
                    clickHandle = true,
                    showPointer = true,
                    pointerParameters = new() { alignment = new(.5f) },
                },
                new BacklightTarget(shown!)
            ),
        ];
}
