/*
 * Checks how an input trigger tells taps, double taps, holds and drags apart. The constructor puts
 * a button on a canvas and writes the names of its events into one list, in the order in which
 * they come. Play turns a string of letters into input records and waits, and the tests compare
 * the list with what should have been heard. Records posted without a wait between them fall into
 * the same frame, which is how a slow frame is imitated. The test runner makes a new object for
 * each case, so the stage and the list start afresh.
 */
using Viruzurive.BattleView.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests.BattleView.Touch;

public sealed class InputTriggerTests : IDisposable
{
    /// <summary>
    /// Lies inside the button, which is 300 wide and high. A small move of 12 stays on it and a
    /// large one of 400 leaves it.
    /// </summary>
    private static readonly Vector2 place = new(100, 100);

    private readonly Stage stage = new();
    private readonly List<string> heard = [];
    private readonly InputTrigger trigger;
    private readonly SceneObject cover;

    public InputTriggerTests()
    {
        SceneObject canvas = new("canvas", rectangle: true);
        canvas.Add<CanvasRoot>();
        trigger = MakeTrigger("button", canvas.transform, 0);
        trigger.EventTapBegin += (_, _) => heard.Add("press");
        trigger.EventTap += _ => heard.Add("tap");
        trigger.EventDoubleTap += _ => heard.Add("double tap");
        trigger.EventHold += _ => heard.Add("hold");
        trigger.EventHoldEnd += _ => heard.Add("hold end");
        // A drag raises its event again and again, as often as the frames happen to fall, so
        // repeats are written down once.
        trigger.EventDrag += (_, _) => Once("drag");
        trigger.EventHoldDrag += (_, _) => Once("hold drag");
        trigger.EventDragEnd += _ => heard.Add("drag end");
        // Has the place and size of the button and starts switched off, so it changes nothing
        // until a test asks for it.
        cover = MakeTrigger("cover", canvas.transform, 0).sceneObject;
        cover.active = false;
        // Lets one frame pass, so that the objects are in place before the first input.
        stage.Step();
    }

    public void Dispose() => stage.Dispose();

    // d and u press and release, m moves on by a little, M far away, b comes back, c covers and uncovers it, . waits a tenth of a second.
    [Theory]
    [InlineData("", "du", "press,tap")]
    [InlineData("", "d........u", "press,tap")]
    [InlineData("", "dMu", "press")] // let go beside it
    [InlineData("", "dudu", "press,press,tap")] // a double click within one slow frame
    [InlineData("double", "dudu", "press,press,double tap")]
    [InlineData("double", "du.", "press")]
    [InlineData("double", "du....", "press,tap")]
    [InlineData("double", "du.du....", "press,press,double tap")]
    [InlineData("hold", "d......u", "press,tap")]
    [InlineData("hold", "d........u", "press,hold,hold end")]
    [InlineData("drag", "dmu", "press,tap")]
    [InlineData("drag", "dM.Mu", "press,drag,drag end")]
    [InlineData("drag", "dM.Mubdu", "press,drag,drag end,press,tap")] // a click in the slow frame in which a drag has ended
    [InlineData("drag", "dudM.Mu", "press,press,drag,drag end")] // begun in the slow frame in which a click has ended
    [InlineData("hold", "dud........u.mmmdu", "press,press,hold,hold end,press,tap")] // held in that frame: the click isn't told later
    [InlineData("drag hold", "d........M.u", "press,hold,hold drag,hold end,drag end")]
    public void Gestures_are_told_apart_by_time_and_way(string enabled, string fingers, string expected)
    {
        // The waits mark the limits. A press of .6 seconds is still a tap, while one of .8 is a
        // hold if holds are enabled. With double taps enabled a single tap has to wait for a
        // possible second one: after .1 seconds it isn't told yet, after .4 it is. A move of 12
        // while pressed is still a tap, one of 400 is a drag.
        trigger.dragEnabled = enabled.Contains("drag");
        trigger.holdEnabled = enabled.Contains("hold");
        trigger.doubleClickEnabled = enabled.Contains("double");
        Play(fingers);
        Assert.Equal(expected, string.Join(',', heard));
    }

    /// <summary>Whoever takes back a spell with the right button and clicks on must not cast it.</summary>
    [Fact]
    public void In_a_slow_frame_each_button_of_the_mouse_is_heard()
    {
        trigger.EventSideTap += _ => heard.Add("side tap");
        // Both clicks are posted before the one step, right button first. If the trigger looked
        // only at the last state of the mouse, the first click would be lost.
        foreach (int button in (int[])[Pointer.Right, Pointer.Left])
        {
            stage.machine.input.Post(InputRecord.Press(place, button));
            stage.machine.input.Post(InputRecord.Release(place, button));
        }
        stage.Step();
        Assert.Equal("press,side tap,press,tap", string.Join(',', heard));
    }

    [Fact]
    public void In_a_slow_frame_each_tap_counts_where_it_was_and_not_where_the_mouse_has_gone_since()
    {
        List<Vector2> places = [];
        // The position is read while the event is raised, because that is when it belongs to this
        // tap.
        trigger.EventTap += _ => places.Add(trigger.tapEventData!.position);
        // One tap at the start, then away by 400 and back, on by 12, a second tap, and away again.
        // By the end of the frame the mouse is far off, so its last position would be wrong for
        // both taps.
        Play("duMWmduM");
        Assert.Equal([place, place + new Vector2(12, 0)], places);
    }

    /// <summary>
    /// A press hides what the resting mouse has shown, until the mouse moves onto the object again. A finger that has been lifted shows
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("m......", "hold")]
    [InlineData("m...", "")]
    [InlineData("m......M", "hold,hold end")]
    [InlineData("m......du......", "hold,hold end,press,tap")]
    [InlineData("m......duM.b......", "hold,hold end,press,tap,hold")]
    [InlineData("m......duM.W......", "hold,hold end,press,tap,hold")]
    [InlineData("m......du.c.c......", "hold,hold end,press,tap")] // something lay over it, and the mouse hasn't moved
    public void A_resting_mouse_holds_without_a_press(string way, string expected)
    {
        // Three waits are too short for a resting mouse and six are enough. In the rows with a
        // click the hold ends at the press and comes back only after a move onto the button.
        trigger.holdEnabled = true;
        Play(way);
        Assert.Equal(expected, string.Join(',', heard));
    }

    [Fact]
    public void A_drag_tells_what_it_comes_over_and_a_second_finger_is_nobodys_business()
    {
        trigger.dragEnabled = true;
        // Reaches from 320 to 620, so the drag from 100 to 420 ends on it.
        MakeTrigger("other", trigger.transform.parent!, 320);
        trigger.EventDragPointerEnter += (owner, entered, _) => heard.Add($"{owner.sceneObject.name} over {entered.sceneObject.name}");
        stage.Drag(place, place + new Vector2(320, 0));
        Assert.Contains("button over other", heard);
        // The owner is shared by all triggers, so one left behind would disturb the next drag.
        Assert.Null(InputTrigger.dragOwner);
        // Forgets what the drag has told, so that the list shows just what the second pointer
        // brings about.
        heard.Clear();
        stage.machine.input.Post(InputRecord.Press(place, 1));
        stage.machine.input.Post(InputRecord.Release(place, 1));
        stage.Step();
        Assert.Empty(heard);
    }

    /// <summary>
    /// A trigger needs an area that can be touched, so both are put on the same object. The objects
    /// differ in name and in x alone.
    /// </summary>
    private static InputTrigger MakeTrigger(string name, Transform canvas, float x)
    {
        SceneObject made = new(name, canvas, rectangle: true);
        made.rectangle.Pin(Vector2.Zero, new(x, 0), new(300, 300));
        made.Add<TouchArea>();
        return made.Add<InputTrigger>();
    }

    /// <summary>
    /// Posting only queues a record; time passes at a dot and at the end. So "dudu" is two clicks
    /// in one frame, and "du.du" has a tenth of a second between them.
    /// </summary>
    private void Play(string fingers)
    {
        Vector2 at = place;
        foreach (char step in fingers)
            switch (step)
            {
                case 'd':
                    stage.machine.input.Post(InputRecord.Press(at));
                    break;
                case 'u':
                    stage.machine.input.Post(InputRecord.Release(at));
                    break;
                case 'm':
                    // The place is moved and posted in one go, so later presses and releases
                    // happen where the pointer has gone.
                    stage.machine.input.Post(InputRecord.Move(at += new Vector2(12, 0)));
                    break;
                case 'M':
                    stage.machine.input.Post(InputRecord.Move(at += new Vector2(400, 0)));
                    break;
                case 'W':
                    stage.machine.input.Post(InputRecord.Move(at -= new Vector2(400, 0)));
                    break;
                case 'b':
                    stage.machine.input.Post(InputRecord.Move(at = place));
                    break;
                case 'c':
                    cover.active = !cover.active;
                    break;
                case '.':
                    stage.Run(.1f);
                    break;
            }
        // Without this last frame whatever was posted after the last dot would never be heard.
        stage.Step();
    }

    /// <summary>
    /// Drops a word that repeats the last one; the same word after another is kept. The list must
    /// not be empty, which holds because a press is heard before any drag.
    /// </summary>
    private void Once(string what)
    {
        if (heard[^1] != what)
            heard.Add(what);
    }
}
