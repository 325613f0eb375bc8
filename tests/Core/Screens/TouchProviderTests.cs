/*
 * Checks how TouchProvider turns raw pointer records into touches on the world behind the
 * interface. The Map asks it in each frame for a down, a drag and an up and writes the answers
 * into heard. Do posts one record and steps one frame. To play a slow frame, a test posts several
 * records before it steps.
 */
using Viruzurive.Core.Screens;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.Core.Screens;

public sealed class TouchProviderTests : IDisposable
{
    private readonly WindowStage game = new(1280, 720);
    private readonly List<string> heard = [];

    /// <summary>
    /// The 720 pixels of height show twice the orthographicSize of 5. With x 640 in the middle at
    /// 0, 712 is 1, 856 is 3 and 100 is -7.5.
    /// </summary>
    public TouchProviderTests()
    {
        // 72 pixels to a unit of the world.
        new SceneObject("Camera") { tag = Camera.MainTag }.Add(new Camera { orthographicSize = 5 });
        new SceneObject("Map").Add(
            new Map
            {
                touches = TouchProvider.Create(game.Manager.sceneObject.FindAll<InputBlocker>(inactiveToo: true).First()),
                heard = heard,
            }
        );
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_drag_is_told_step_by_step_and_ends_with_its_release()
    {
        Do(InputRecord.Press(new(640, 360)));
        Do(InputRecord.Move(new(712, 360)));
        Do(InputRecord.Move(new(856, 360)));
        Do(InputRecord.Release(new(856, 360)));
        Do(InputRecord.Move(new(900, 360)));
        // A drag tells the way since the last frame and not the place: 72 pixels give 1, the next
        // 144 give 2. The up tells the place, 3. The move after the release is no longer a drag.
        Assert.Equal(["down 0", "drag 0", "drag 1", "drag 2", "up 3"], heard);
    }

    [Fact]
    public void In_a_slow_frame_a_touch_counts_where_it_was_and_not_where_the_mouse_has_gone_since()
    {
        Vector2 place = new(640, 360),
            beside = new(784, 360);
        foreach (InputRecord record in (InputRecord[])[InputRecord.Press(place), InputRecord.Release(place), InputRecord.Move(beside)])
            game.Stage.machine.input.Post(record);
        // All three records fall into this one frame. The mouse ends at world x 2, but down and up
        // must both tell 0, where the button was used.
        game.Stage.Step();
        Assert.Equal(["down 0", "up 0"], heard);
    }

    [Theory]
    [InlineData(640)] // a window takes it
    [InlineData(100)] // the second half of a double click
    public void The_next_press_in_the_slow_frame_of_a_release_is_no_second_touch(float next)
    {
        Vector2 place = new(100, 360);
        SampleWidget.Make(game.Manager.transform, "window", [], bornVisible: true);
        Do(InputRecord.Press(place));
        game.Stage.machine.input.Post(InputRecord.Release(place));
        // The release posted before and this press arrive in the same frame. Only the first touch
        // may end in an up, so the release of the second must be silent.
        Do(InputRecord.Press(new(next, 360)));
        Do(InputRecord.Release(new(next, 360)));
        // The -7.5 is written as -8, because MathF.Round takes a half to the even number.
        Assert.Equal(["up -8"], heard.Where(static what => what.StartsWith("up", StringComparison.Ordinal)));
    }

    [Fact]
    public void What_the_interface_takes_or_blocks_never_touches_the_map()
    {
        SampleWidget.Make(game.Manager.transform, "window", [], bornVisible: true);
        game.Stage.Step();
        // The drag begins on the window and ends beside it. A touch belongs to the interface from
        // its press on, so even the release outside tells the map nothing.
        game.Stage.Drag(new(640, 360), new(100, 100));
        Assert.Empty(heard);
        // This is the blocker the provider was made with. Once it is locked, even a click on a
        // bare place must not get through.
        game.Manager.sceneObject.FindAll<InputBlocker>(inactiveToo: true).First().LockInput();
        game.Stage.Click(new(100, 100));
        Assert.Empty(heard);
    }

    private void Do(InputRecord record)
    {
        game.Stage.machine.input.Post(record);
        game.Stage.Step();
    }

    private sealed class Map : Component
    {
        public required TouchProvider touches { get; init; }
        public required List<string> heard { get; init; }

        protected override void Frame()
        {
            Note("down", touches.GetTouchDown());
            Note("drag", touches.GetTouchDrag());
            Note("up", touches.GetTouchUp());
        }

        /// <summary>
        /// Null means that nothing of this kind happened in the frame, and then nothing is written.
        /// </summary>
        private void Note(string what, Vector2? where)
        {
            if (where is { } point)
                heard.Add($"{what} {MathF.Round(point.X)}");
        }
    }
}
