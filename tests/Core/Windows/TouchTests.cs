/*
 * Checks how a TouchableView tells clicks, double clicks, holds and drags apart, and how a tooltip
 * comes up for an element that is held or hovered. The constructor builds a fresh WindowStage and
 * a view whose events are noted in the list heard. The gesture tests play a string of steps
 * through Play and compare that list with the expected one. The tooltip tests post input records
 * or show the tooltip directly, let time run and then read its alpha or its corners.
 */
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;

namespace Viruzurive.Tests.Core.Windows;

public sealed class TouchTests : IDisposable
{
    /// <summary>
    /// Lies inside the view from the constructor, as does the point 40 to the right to which Play
    /// moves, so a drag doesn't leave the view.
    /// </summary>
    private static readonly Vector2 place = new(100, 100);

    private readonly WindowStage game = new();
    private readonly List<string> heard = [];
    private readonly TouchableView view;

    public TouchTests()
    {
        SceneObject made = new("view", game.Manager.transform, rectangle: true);
        made.rectangle.Pin(Vector2.Zero, Vector2.Zero, new(300, 300));
        made.Add<TouchArea>();
        view = made.Add<TouchableView>();
        view.OnClicked += _ => heard.Add("click");
        view.OnDoubleClicked += _ => heard.Add("double click");
        view.OnHoldStart += _ => heard.Add("hold");
        view.OnHoldFinish += _ => heard.Add("hold end");
        view.OnDragBegin += (_, _) => heard.Add("drag");
        view.OnScrollBegin += _ => heard.Add("scroll");
        view.OnDragEnd += (_, _) => heard.Add("drag end");
        // Runs one frame, so that the new view has been through a step before the first input
        // comes.
        game.Run(.03f);
    }

    public void Dispose() => game.Dispose();

    // d and u press and release, m moves away, . waits a quarter of a second. Clicks and holds take half a second.
    [Theory]
    [InlineData("du.", "")]
    [InlineData("du...", "click")]
    [InlineData("du.du...", "double click")]
    [InlineData("du...du...", "click,click")]
    [InlineData("d...u..", "hold,hold end")]
    [InlineData("d.m...u...", "drag,scroll,drag end")]
    [InlineData("d...m.u...", "hold,hold end")]
    [InlineData("du.d...u...", "click,click")] // the second press loses its hold when the first click is told
    public void Gestures_are_told_apart_by_time_and_way(string fingers, string expected)
    {
        // By the clock, a letter costs one frame of .03 seconds and a dot about .24. In "du." some
        // .3 seconds pass, too few for the click to be told. In "du..." it is more than .7, and
        // the click comes.
        Play(fingers);
        Assert.Equal(expected, string.Join(',', heard));
    }

    /// <summary>At c the window is closed, but its object still exists.</summary>
    [Theory]
    [InlineData("d.c...u...", "")]
    [InlineData("duc...", "")]
    [InlineData("d...c.", "hold,hold end")]
    public void What_was_begun_in_a_window_ends_with_it(string fingers, string expected)
    {
        // Play sets the alpha of this group at c, so it must be there before the first step.
        view.sceneObject.Add<CanvasGroup>();
        Play(fingers);
        Assert.Equal(expected, string.Join(',', heard));
    }

    /// <summary>
    /// handleDrag switches on where the other two switch off, hence its != in the assignment: a row
    /// turns off one gesture and leaves the others on. Without a hold or a drag the long or moved
    /// press becomes a click. Without double clicks a click is told at once instead of after the
    /// wait.
    /// </summary>
    [Theory]
    [InlineData("dblclick", "du", "click")]
    [InlineData("dblclick", "du.du", "click")]
    [InlineData("hold", "d...u...", "click")]
    [InlineData("drag", "dm.u...", "click")]
    public void What_is_switched_off_makes_way_for_the_rest(string off, string fingers, string expected)
    {
        (view.disabledDoubleClick, view.disabledHold, view.handleDrag) = (off == "dblclick", off == "hold", off != "drag");
        Play(fingers);
        Assert.Equal(expected, string.Join(',', heard));
    }

    [Fact]
    public void What_disappears_while_it_is_held_is_let_go()
    {
        Play("d...");
        // No release has been posted yet, so the end of the hold must come from the object being
        // switched off.
        view.sceneObject.active = false;
        game.Run(.1f);
        view.sceneObject.active = true;
        // The first release belongs to the press that was broken off and must add nothing. The tap
        // after it shows that the view takes new presses again.
        Play("u...du...");
        Assert.Equal(["hold", "hold end", "click"], heard);
    }

    [Fact]
    public void A_held_element_explains_itself_on_the_screen()
    {
        TooltipWidget tooltip = game.Make<TooltipWidget>("Metagame/UI/Tooltip");
        TooltipWidget second = game.Make<TooltipWidget>("Metagame/UI/Tooltip");
        SceneObject made = new("icon", game.Manager.transform, rectangle: true);
        made.rectangle.Pin(new(1, 0), Vector2.Zero, new(60, 60));
        made.Add<TouchArea>();
        made.Add(
            new ElementWithStaticTooltip
            {
                tooltipId = "samples/ID_GUIDE_TEXT",
                tooltipAlign = new(.5f, 1),
                tooltipPivot = new(.5f, 0),
                tooltipOffset = new(0, 8),
            }
        );
        game.Run(.03f);
        // Of two tooltips the first stays, and the second is gone after one frame.
        Assert.False(second.Exists());

        // The icon covers 60 by 60 in the lower right corner of a screen 1280 wide, so this is its
        // middle.
        Vector2 middle = new(1250, 30);
        game.Stage.machine.input.Post(InputRecord.Press(middle));
        game.Run(.9f);
        Span<Vector2> corners = stackalloc Vector2[4];
        tooltip.sceneObject.rectangle.GetWorldCorners(corners);
        Assert.Equal(1, tooltip.Get<CanvasGroup>().alpha);
        // Centred above x = 1250 the tooltip would stick out on the right, so its right edge must
        // end at 1280. Its lower edge is the icon's top plus the offset: 60 + 8 = 68.
        Assert.Equal(1280, corners[2].X, 2);
        Assert.Equal(68, corners[0].Y, 2);
        game.Stage.machine.input.Post(InputRecord.Release(middle));
        game.Run(.3f);
        Assert.Equal(0, tooltip.Get<CanvasGroup>().alpha);
    }

    [Fact]
    public void A_mouse_that_rests_on_an_element_has_it_explained()
    {
        TooltipWidget tooltip = game.Make<TooltipWidget>("Metagame/UI/Tooltip");
        SceneObject made = new("icon", game.Manager.transform, rectangle: true);
        made.rectangle.Pin(new(1, 0), Vector2.Zero, new(60, 60));
        made.Add<TouchArea>();
        made.Add(new ElementWithStaticTooltip { tooltipId = "samples/ID_GUIDE_TEXT" });
        game.Run(.03f);

        Assert.Equal(0, AlphaAt(new(1250, 30), .2f)); // on its way to something else
        Assert.Equal(0, AlphaAt(new(600, 400), .8f));
        Assert.Equal(1, AlphaAt(new(1250, 30), .9f));
        Assert.Equal(0, AlphaAt(new(600, 400), .4f));

        // Posts one move, lets the time run and reads the alpha after it. The calls build on each
        // other, since the mouse stays where the last one has put it.
        float AlphaAt(Vector2 mouse, float seconds)
        {
            game.Stage.machine.input.Post(InputRecord.Move(mouse));
            game.Run(seconds);
            return tooltip.Get<CanvasGroup>().alpha;
        }
    }

    [Theory]
    [InlineData(60, 100, 60, true)]
    [InlineData(1200, 700, 1200, false)]
    public void The_first_long_explanation_finds_the_side_where_it_has_room(float x, float y, float edge, bool isRight)
    {
        TooltipWidget tooltip = game.Make<TooltipWidget>("Metagame/UI/Tooltip");
        game.Run(.03f);
        TooltipWidget.ShowAutoAlign("Whoever ends his turn here takes two elements with him, and the next one too.", new(x, y, 0), 10);
        game.Run(.5f);
        Span<Vector2> corners = stackalloc Vector2[4];
        tooltip.sceneObject.rectangle.GetWorldCorners(corners);
        Assert.True(corners[0].X >= 0 && corners[0].Y >= 0 && corners[2].X <= 1280 && corners[2].Y <= 720, $"{corners[0]} to {corners[2]}");
        // In the first row the point is near the left edge, so the tooltip must begin to the right
        // of 60. In the second it is near the upper right corner, and the tooltip may not begin
        // beyond 1200.
        Assert.Equal(isRight, corners[0].X > edge);
    }

    /// <summary>
    /// Plays the steps one after the other. A letter posts its input and then runs a single frame,
    /// because Run rounds up, so a press and its release fall into different frames.
    /// </summary>
    private void Play(string fingers)
    {
        foreach (char step in fingers)
        {
            if (step == 'd')
                game.Stage.machine.input.Post(InputRecord.Press(place));
            if (step == 'u')
                game.Stage.machine.input.Post(InputRecord.Release(place));
            if (step == 'c')
                view.Get<CanvasGroup>().alpha = 0;
            if (step == 'm')
                game.Stage.machine.input.Post(InputRecord.Move(place + new Vector2(40, 0)));
            if (step == '.')
                game.Run(.24f);
            else
                game.Run(.001f);
        }
    }
}
