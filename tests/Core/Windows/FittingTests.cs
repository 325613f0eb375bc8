using Viruzurive.Core.Windows.Animations;
using Viruzurive.Core.Windows.Fitting;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Tests.Core.Windows;

public sealed class FittingTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Between two screens the scale is interpolated: 16/9 lies .668 of the way from 1.33 to 2, so
    /// 1 - .2 * .668 = .866. An aspect of 1.335 is near enough to count as 1.33 itself. Beyond the
    /// widest screen its scale of .8 holds, but below the narrowest there is none.
    /// </summary>
    [Theory]
    [InlineData(16 / 9f, .866f)]
    [InlineData(1.335f, 1)]
    [InlineData(1.2f, 0)] // none
    [InlineData(2.4f, .8f)]
    public void The_scale_lies_between_those_of_the_nearest_screens(float aspect, float scale) =>
        Assert.Equal(scale, ScreenAspectFit.ScaleFor(aspect, [new(2, .8f), new(1.33f, 1)]) ?? 0, 3);

    [Theory]
    [InlineData(1280, 720, 96, 1f)] // 15.3 inches: no config is large enough
    [InlineData(2340, 1080, 420, 1.4f)] // 6.1 inches
    [InlineData(2048, 1536, 264, 1.1f)] // 9.7 inches
    public void The_first_config_for_the_size_and_density_is_taken(int width, int height, float dpi, float scale)
    {
        world.view.Resize(width, height);
        world.view.dpi = dpi;
        SceneObject made = new("element", rectangle: true);
        // The order of the configs matters. The phone has 420 dpi and 6.1 inches: too coarse for
        // the 500 of the first, but fit for the 300 and 7 of the second. It would suit the third
        // as well, which comes too late.
        UiComponentScreenFitter fitter = made.Add(
            new UiComponentScreenFitter
            {
                configs =
                [
                    new(500, 7, 2),
                    new(300, 7, 1.4f)
                    {
                        changeLayout = true,
                        componentPivot = new(1, 0),
                        width = 70,
                        xPosition = 5,
                    },
                    new(200, 12, 1.1f),
                ],
            }
        );
        Assert.Equal(scale, fitter.currentScale.X);
        // Only the second config changes the layout, so with the others the width and position
        // stay at their defaults.
        Assert.Equal(scale == 1.4f ? (70, 5) : (100, 0), (made.rectangle.sizeDelta.X, made.rectangle.anchoredPosition.X));
    }

    [Theory]
    [InlineData(1024, 768, null)]
    [InlineData(1280, 720, .667f)]
    public void A_canvas_keeps_mostly_its_height_but_on_tablets(int width, int height, float? match)
    {
        world.view.Resize(width, height);
        SceneObject canvas = new("canvas", rectangle: true);
        canvas.Add<CanvasRoot>();
        canvas.Add<CanvasFitter>();
        // The fitter sets the match during a step, so it cannot be read before one.
        world.Step(.02f);
        Assert.Equal(match, canvas.Get<CanvasRoot>().matchWidthOrHeight);
    }

    // A window of 200 x 100 on a screen of 1280 x 720.
    [Theory]
    [InlineData(
        WidgetAnimationStage.Open,
        MoveWidgetAnimation.Position.LeftBottom,
        MoveWidgetAnimation.Position.MiddleCenter,
        -100,
        -50,
        640,
        360
    )]
    [InlineData(
        WidgetAnimationStage.Open,
        MoveWidgetAnimation.Position.MiddleTop,
        MoveWidgetAnimation.Position.RightTop,
        640,
        770,
        1180,
        670
    )]
    [InlineData(
        WidgetAnimationStage.Close,
        MoveWidgetAnimation.Position.LeftCenter,
        MoveWidgetAnimation.Position.RightCenter,
        100,
        360,
        1380,
        360
    )]
    public void Windows_come_from_outside_and_go_there(
        WidgetAnimationStage stage,
        MoveWidgetAnimation.Position from,
        MoveWidgetAnimation.Position to,
        float x,
        float y,
        float endX,
        float endY
    )
    {
        // Positions are those of the window's middle, and the outer end lies half a window beyond
        // the edge. Opening from LeftBottom starts at (-100, -50), while opening to RightTop ends
        // inside at (1280 - 100, 720 - 50) = (1180, 670). Closing turns this round: it starts
        // inside at 100 and ends outside at 1280 + 100 = 1380.
        MoveWidgetAnimation animation = new SceneObject("animation").Add(
            new MoveWidgetAnimation
            {
                stage = stage,
                positionStart = from,
                positionEnd = to,
                duration = 1,
            }
        );
        Target target = new();
        animation.RunOn(target);
        // RunOn puts the target at the start at once, before any time has passed.
        Assert.Equal(new(x, y, 0), target.position);
        // Stopping early jumps to the end and reports the stage, so the test need not wait for the
        // duration.
        target.controller!.Stop();
        Assert.Equal((new Vector3(endX, endY, 0), stage), (target.position, target.Finished));
    }

    private sealed class Target : IWidgetAnimationTarget
    {
        public WidgetAnimationStage? Finished;

        public Vector3 position { get; set; }
        public Vector3 scale { get; set; }
        public Vector3 maxScale => Vector3.One;
        public float alpha { get; set; }
        public Vector2 size => new(200, 100);
        public IAnimationController? controller { get; set; }

        public void OnWidgetAnimationFinished(WidgetAnimationStage stage) => Finished = stage;
    }
}
