/*
 * Puts a real fighter, baked into an atlas, on a small stage and checks its pose, its look, its
 * hit test and its garbage. The cast links the atlas to the figures, and replacing the atlas there
 * reaches figures already shown. Show poses a figure at once, so its bones can be asked for before
 * the stage has taken a step; colours can be read only after a step has drawn them.
 */
using Viruzurive.Art.Figures;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests.Engine.Figures;

public sealed class JointedFigureTests : IDisposable
{
    private const string Fighter = "aldous";

    private readonly Stage stage = new(200, 200);
    private readonly FigureAtlas atlas = FigureBaker.Bake([new FighterBook(ContentFolder.Find()).Read(Fighter)], 100);
    private readonly FigureCast cast;

    public JointedFigureTests()
    {
        cast = new(stage.machine.batch.textures, atlas);
        Camera camera = new SceneObject("camera").Add<Camera>();
        // This is half the height of the view: 8.4 units fill 200 pixels, so 100 pixels are 4.2
        // units.
        camera.orthographicSize = 4.2f; // a fighter is 100 pixels high
        camera.transform.position = new(0, 2.1f, 0);
        camera.backgroundColor = new(1, 1, 1, 1);
    }

    public void Dispose()
    {
        // The stage goes first, as its figures draw from the atlas.
        stage.Dispose();
        atlas.Dispose();
    }

    [Fact]
    public void AnUpdateByZeroShowsTheRightPoseInTheSameFrame()
    {
        JointedFigure figure = Show(FigureSide.Back);
        // A hundredfold speed turns the .1 seconds below into ten, enough to bring the head down.
        figure.SetAnimation("fall_back").timeScale = 100;
        figure.UpdatePose(.1f);
        Vector2 lying = figure.GetBone(Bone.Head);
        // Without this the idle pose could grow out of the lying one, and an update by zero would
        // still show the figure on the ground.
        figure.ClearTrack();
        figure.SetAnimation("idle_back");
        figure.UpdatePose(0);
        Assert.InRange(figure.GetBone(Bone.Head).Y, lying.Y + 1, 4);
    }

    [Fact]
    public void HalfTransparentItShowsNoInkThroughItsColours()
    {
        JointedFigure figure = Show(FigureSide.Front);
        Vector2 chest = Pixel(figure.GetPoint(Bone.Torso, new(0, 40)));
        stage.Step();
        Vector3 solid = Colour(chest);
        figure.alpha = .5f;
        stage.Step();
        // Over the white ground, half strength must give the mean of the solid colour and 255.
        // Parts that faded one by one would let the ink below them through and miss it by more
        // than the small tolerance.
        Assert.True(Vector3.Distance((solid + new Vector3(255)) / 2, Colour(chest)) < 6);
    }

    /// <summary>The player may click in the same frame in which the fighters were drawn anew for a smaller window.</summary>
    [Fact]
    public void ItIsFoundWhereItStandsBeforeItIsDrawnInAnotherSize()
    {
        JointedFigure figure = Show(FigureSide.Front);
        Vector2 chest = figure.GetPoint(Bone.Torso, new(0, 40)),
            sole = figure.GetBone(Bone.MainShin);
        using FigureAtlas smaller = FigureBaker.Bake([new FighterBook(ContentFolder.Find()).Read(Fighter)], 12);
        // No step follows, so the hit test must work with the new atlas before anything has been
        // drawn from it.
        cast.Replace(smaller);
        Assert.True(figure.IsDrawnAt(chest, bodyOnly: true));
        Assert.True(figure.IsDrawnAt(sole, bodyOnly: true));
    }

    [Fact]
    public void MovingFiguresLeaveNoGarbage()
    {
        for (int i = 0; i < 12; i++)
            Show(FigureSide.Front).SetAnimation("move_front", loop: true);
        long least = long.MaxValue;
        for (int second = 0; second < 20 && least > 0; second++) // the compiler itself leaves some while it works
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            stage.Run(1);
            // The smallest round counts: a single one without garbage proves that moving needs
            // none, and it ends the loop.
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    }

    private JointedFigure Show(FigureSide side)
    {
        JointedFigure figure = new SceneObject("figure").Add<JointedFigure>();
        figure.Show(cast, Fighter, side);
        figure.SetAnimation(side == FigureSide.Front ? "idle_front" : "idle_back");
        figure.UpdatePose(0);
        return figure;
    }

    private Vector2 Pixel(Vector2 world) => stage.world.cameras[0].WorldToScreen(world);

    private Vector3 Colour(Vector2 pixel)
    {
        // The bytes start with the top row while y counts from the bottom, four bytes to a pixel:
        // (100, 50) lies at 149 * 800 + 400.
        ReadOnlySpan<byte> at = stage.machine.screen.Read().Bytes[((199 - (int)pixel.Y) * 200 * 4 + (int)pixel.X * 4)..];
        return new(at[0], at[1], at[2]);
    }
}
