/*
 * Opens the attack window twice on one stage and times it frame by frame. The fighters' drawn
 * pictures are deleted first, so the first opening has to do without them, while the second comes
 * after they have been shown once. Open returns as soon as each defender is in place, with the
 * slowest frame up to then and the time passed. BeforeTheAttack lets the measurement choose the
 * moment of opening.
 */
using System.Diagnostics;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Campaign;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Bench;

/// <summary>
/// Measures the window before an attack on the player's first visit, when nobody who stands there has been drawn before: the slowest frame,
/// and the time until everybody stands there.
/// </summary>
internal sealed class AttackWindow : IMeasurement
{
    private const double MostSeconds = 3;

    public IReadOnlyList<string> names => ["attack_open_frame_ms", "attack_open_ms", "attack_again_frame_ms"];

    public IEnumerable<Figure> Take()
    {
        // Pictures left by an earlier run would make the first opening look faster than a first
        // visit is, so they go before the stage is created.
        foreach (string fighter in (string[])["wren", "aldous", "morel", "village-guard", "poacher", "farmhand", "iriam"])
        foreach (string drawn in Directory.EnumerateFiles(AppContext.BaseDirectory, $"{fighter}-*.pixels", SearchOption.AllDirectories))
            File.Delete(drawn);
        using Stage stage = new();
        BeforeTheAttack page = new();
        page.Build(stage);
        stage.waitsForWork = false;
        FrameMeasurement.Take(stage.machine.screen, 1, () => stage.Step()); // what is still being drawn isn't the window's
        (double slowest, double all) = Open();
        yield return new("attack_open_frame_ms", slowest, "ms");
        yield return new("attack_open_ms", all, "ms");
        // The window has to be gone before it is opened again, or Open would find the old view
        // with everybody already in it.
        stage.world.scenes.Find<AttackView>()!.CloseInstantly();
        stage.Run(1);
        yield return new("attack_again_frame_ms", Open().Slowest, "ms");

        (double Slowest, double All) Open()
        {
            long begun = Stopwatch.GetTimestamp();
            double slowest = 0;
            for (bool isFirst = true; Stopwatch.GetElapsedTime(begun).TotalSeconds < MostSeconds; isFirst = false)
            {
                // Opening happens inside the measured frame, so its own cost counts towards the
                // slowest one; later rounds only step the stage.
                bool opens = isFirst;
                FrameMeasurement frame = FrameMeasurement.Take(stage.machine.screen, 1, () =>
                {
                    if (opens)
                        page.OpenWindow();
                    stage.Step();
                });
                slowest = Math.Max(slowest, frame.Median);
                if (stage.world.scenes.Find<AttackView>() is { } view && view.defenders.All(IsThere))
                    return (slowest, Stopwatch.GetElapsedTime(begun).TotalMilliseconds);
            }
            // Reached when the defenders aren't all in place within MostSeconds, so that a broken
            // page ends the measurement instead of hanging it.
            throw new TimeoutException("Nobody defends the province.");
        }
    }

    /// <summary>
    /// A hidden avatar has nobody to wait for. A visible one needs a figure whose image is shown;
    /// without a figure the comparison is null == true, which is false.
    /// </summary>
    private static bool IsThere(ImageMiniAvatarView defender) =>
        !defender.sceneObject.active || defender.figure?.Get<FigureImage>().isShown == true;

    private sealed class BeforeTheAttack : AttackPage
    {
        public void OpenWindow() => Attack();

        /// <summary>
        /// Left empty so that the window opens through OpenWindow, within a measured frame, and not
        /// while the page is being built.
        /// </summary>
        protected override void Open(Stage stage) { }

        protected override void Go(Stage stage) { }
    }
}
