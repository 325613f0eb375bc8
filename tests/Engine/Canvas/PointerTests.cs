/*
 * Checks which object a press, a move or a release reaches, in which order the events are told,
 * and which clicks are dropped because the player can't have meant them. Tests add listeners to
 * the canvas of Fingers, feed it input records a frame at a time and compare the entries that Take
 * hands over and clears. Some tests also set the length of a frame, since a long one means that
 * the player acted on an older picture. Two small click handlers at the end serve cases that need
 * more than a listener.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Tests.Engine.Pointers;

namespace Viruzurive.Tests.Engine.Canvas;

public sealed class PointerTests : IDisposable
{
    private readonly Fingers fingers = new();

    public void Dispose() => fingers.Dispose();

    [Fact]
    public void A_press_and_release_within_one_frame_is_a_click()
    {
        fingers.AddListener("button", 100, 100, 50, 50);
        // Both records come in the same frame, and the whole sequence must still be told, with the
        // enter ahead of the down.
        fingers.Click(new(110, 110));
        Assert.Equal(["button enter", "button down", "button up", "button click"], fingers.Take());
    }

    [Fact]
    public void A_release_comes_as_up_before_the_end_of_the_drag_and_makes_no_click()
    {
        fingers.AddListener("view", 0, 0, 500, 500);
        // A way of 3 doesn't start a drag yet. In the next frame the move to 140 does, and it
        // tells the way since the last move: 140 - 103 = 37.
        fingers.Frame(InputRecord.Press(new(100, 100), 0), InputRecord.Move(new(103, 100), 0));
        fingers.Frame(InputRecord.Move(new(140, 100), 0));
        // The view ends at 500, so 900 lies outside it. The drag still goes on with 900 - 140 =
        // 760, because the press began in the view.
        fingers.Frame(InputRecord.Move(new(900, 100), 0), InputRecord.Release(new(900, 100), 0));
        Assert.Equal(
            ["view enter", "view down", "view drag begin", "view drag 37", "view exit", "view drag 760", "view up", "view drag end"],
            fingers.Take()
        );
    }

    [Fact]
    public void A_list_that_begins_to_move_takes_the_press_from_the_button_in_it()
    {
        SceneObject list = fingers.AddListener("list", 0, 0, 500, 500);
        // The row takes no drags, so the drag goes to the list around it. The row then hears its
        // up and no click, although the release still lies above it.
        fingers.AddListener("row", 10, 10, 100, 100, list.transform, deafTo: "drag");
        fingers.Frame(InputRecord.Press(new(20, 20)), InputRecord.Move(new(20, 60)), InputRecord.Release(new(20, 60)));
        // The number is the horizontal way. The pointer moves vertically here, hence 0.
        Assert.Equal(["row enter", "list enter", "row down", "row up", "list drag begin", "list drag 0", "list drag end"], fingers.Take());
    }

    [Fact]
    public void The_topmost_blocking_element_or_its_nearest_handling_ancestor_gets_it()
    {
        SceneObject panel = fingers.AddListener("panel", 0, 0, 500, 500);
        SceneObject picture = fingers.Add("picture", 0, 0, 100, 100, panel.transform);
        picture.Add<TouchArea>();
        SceneObject cover = fingers.Add("cover", 0, 0, 500, 50);
        cover.Add<TouchArea>();
        CanvasGroup group = cover.Add<CanvasGroup>();

        // The picture is hit but handles nothing, so the panel above it in the tree gets the
        // click.
        fingers.Click(new(50, 90));
        Assert.Contains("panel click", fingers.Take());
        // The cover is no child of the panel, so the click ends at it and the panel is merely
        // left.
        fingers.Click(new(50, 10));
        Assert.Equal(["panel exit"], fingers.Take());
        group.interactable = false; // it still hides what lies below
        fingers.Click(new(50, 10));
        Assert.Empty(fingers.Take());
        group.blocksPointer = false;
        // Without a pause this click could pass for the second half of the one before it at the
        // same place and be dropped.
        fingers.Wait(.5f);
        fingers.Click(new(50, 10));
        Assert.Contains("panel click", fingers.Take());
    }

    [Fact]
    public void Layers_decide_before_the_order_of_siblings()
    {
        SceneObject curtain = fingers.AddListener("curtain", 0, 0, 100, 100);
        curtain.Add<CanvasLayer>().kind = CanvasLayerKind.Curtain;
        SceneObject window = fingers.AddListener("window", 0, 0, 100, 100);
        // By sibling order the window would win, so the curtain's layer must have been asked
        // first. Once the curtain is on the layer Windows, the sibling order decides.
        window.transform.SetAsLastSibling();
        fingers.Click(new(50, 50));
        Assert.Contains("curtain click", fingers.Take());
        curtain.Get<CanvasLayer>().kind = CanvasLayerKind.Windows;
        fingers.Wait(.5f);
        fingers.Click(new(50, 50));
        Assert.Contains("window click", fingers.Take());
    }

    [Fact]
    public void A_double_click_spends_once()
    {
        int bought = 0;
        SceneObject shop = fingers.Add("shop", 0, 0, 200, 200);
        shop.Add<TouchArea>();
        Button button = shop.Add(new Button { clicked = () => bought++, countsDoubleAsOne = true });
        // The clicks come about .15 seconds apart. The second is dropped. The third counts,
        // although it follows the dropped one just as closely, and the fourth is dropped again.
        foreach (int expected in (int[])[1, 1, 2, 2]) // whoever goes on clicking wants more than one
        {
            fingers.Click(new(50, 50));
            fingers.Wait(.15f);
            Assert.Equal(expected, bought);
        }
        button.countsDoubleAsOne = false;
        fingers.Click(new(50, 50));
        fingers.Click(new(50, 50));
        Assert.Equal(4, bought);
    }

    /// <summary>What the first half has bought may take a while to get ready. The second half is only heard after that.</summary>
    [Fact]
    public void A_double_click_spends_once_even_if_the_game_stalls_between_its_halves()
    {
        int bought = 0;
        SceneObject shop = fingers.Add("shop", 0, 0, 200, 200);
        shop.Add<TouchArea>();
        shop.Add(new Button { clicked = () => bought++, countsDoubleAsOne = true });
        fingers.Click(new(50, 50));
        // The frame of the second click lasts .6 seconds. By game time alone it would count, as
        // the third click in the test above does after about .3.
        fingers.Click(new(50, 50), lastFrameSeconds: .6f);
        Assert.Equal(1, bought);
    }

    /// <summary>Whoever clicks on without a pause is heard again: the clicks that are dropped don't prolong the wait.</summary>
    [Theory]
    [InlineData(.15f, 0, "")]
    [InlineData(.15f, 40, "offer click")] // somewhere else it is a click of its own
    [InlineData(.45f, 0, "offer click")]
    public void The_second_half_of_a_double_click_buys_nothing_that_has_just_come_up(float wait, float aside, string expected)
    {
        SceneObject house = fingers.AddListener("house", 0, 0, 200, 200);
        fingers.Click(new(50, 50));
        fingers.Click(new(50, 50));
        // A plain listener hears both halves of a double click, as the house was there for both.
        Assert.Equal(2, fingers.Take().Count(static heard => heard == "house click"));
        fingers.AddListener("offer", 0, 0, 200, 200);
        fingers.Wait(.1f);
        // Comes about .1 seconds after the offer and is dropped. After that, .15 more at the same
        // place is still too soon, while .45 is enough.
        fingers.Click(new(50, 50));
        Assert.DoesNotContain("offer click", fingers.Take());
        fingers.Wait(wait);
        fingers.Click(new(50 + aside, 50));
        // Joined without a separator, so an offer that is clicked twice would fail as well.
        Assert.Equal(expected, string.Concat(fingers.Take().Where(static heard => heard == "offer click")));
    }

    [Theory]
    [InlineData(.02f, 0, "offer click")]
    [InlineData(.5f, 0, "")]
    [InlineData(.5f, 1, "")] // a hand trembles as it clicks
    public void A_click_buys_nothing_that_has_come_below_the_resting_mouse_in_a_picture_not_seen_yet(
        float frameSeconds,
        float aside,
        string expected
    )
    {
        fingers.AddListener("card", 0, 0, 200, 200);
        fingers.Frame(InputRecord.Move(new(50, 50)));
        // Added after the last frame, so the player hasn't seen the offer when the next frame
        // brings his click.
        fingers.AddListener("offer", 0, 0, 200, 200);
        Vector2 place = new(50 + aside, 50);
        // In a short frame the click goes to the offer. In one of .5 seconds it is dropped
        // altogether and doesn't fall back on the card below.
        fingers.Frame(frameSeconds, InputRecord.Move(place), InputRecord.Press(place), InputRecord.Release(place));
        Assert.Equal(expected, string.Concat(fingers.Take().Where(static heard => heard.EndsWith(" click", StringComparison.Ordinal))));
    }

    /// <summary>The row that is pressed isn't the one that was seen, so only the next click counts for it.</summary>
    [Fact]
    public void On_a_slow_computer_a_list_that_still_glides_is_taken_hold_of()
    {
        SceneObject list = fingers.AddListener("list", 0, 0, 500, 500);
        fingers.AddListener("seen", 0, 0, 500, 100, list.transform, deafTo: "drag");
        fingers.Frame(InputRecord.Move(new(50, 50)));
        // Lies above the row that was seen, as if the list had moved on since the last picture.
        fingers.AddListener("next", 0, 0, 500, 100, list.transform, deafTo: "drag");
        Vector2 place = new(50, 50);
        // Goes 40 away and back, so the release lies where the press was. The list hears one drag
        // for each of the two moves, both 0 because the way is vertical.
        fingers.Frame(.5f, InputRecord.Press(place), InputRecord.Move(new(50, 90)), InputRecord.Move(place), InputRecord.Release(place));
        Assert.Equal(
            ["list drag begin", "list drag 0", "list drag 0", "list drag end"],
            fingers.Take().Where(static heard => heard.Contains("drag"))
        );
        // The frame before has brought up the row, so the click counts now, even in a slow frame.
        fingers.Click(place, .2f);
        Assert.Contains("next click", fingers.Take());
    }

    /// <summary>A finger rests on nothing: where it moved while it was ignored says nothing about its next tap.</summary>
    [Fact]
    public void On_a_slow_touch_screen_a_tap_counts_after_one_that_was_ignored()
    {
        fingers.AddListener("card", 0, 0, 200, 200);
        fingers.AddListener("offer", 300, 0, 200, 200);
        // The wait of .2 seconds below outlasts this, so what could still cost the second tap is
        // the length of its own frame.
        fingers.World.pointers.IgnorePresses(.1);
        fingers.Frame(InputRecord.Press(new(50, 50), 0), InputRecord.Move(new(51, 50), 0), InputRecord.Release(new(51, 50), 0));
        fingers.Wait(.2f);
        fingers.Click(new(350, 50), .5f, pointer: 0);
        Assert.Contains("offer click", fingers.Take());
    }

    [Fact]
    public void What_a_viewport_cuts_off_is_not_touched()
    {
        SceneObject view = fingers.Add("view", 0, 0, 100, 100);
        view.Add<Viewport>();
        // The row reaches from y = 50 to 150, and the view ends at 100. So 120 hits the row but
        // not its visible part, and 90 hits both.
        fingers.AddListener("row", 0, 50, 100, 100, view.transform);
        fingers.Click(new(50, 120));
        Assert.Empty(fingers.Take());
        fingers.Click(new(50, 90));
        Assert.Contains("row click", fingers.Take());
    }

    [Fact]
    public void What_has_shrunk_to_nothing_is_not_touched()
    {
        SceneObject button = fingers.AddListener("button", 100, 100, 50, 50);
        button.transform.localScale = new(0, 0, 1);
        fingers.Click(new(110, 110));
        // A scale of zero has no inverse, so a point far from the button is tried too: a bad
        // conversion could hit anywhere.
        fingers.Click(new(700, 20));
        Assert.Empty(fingers.Take());
    }

    [Fact]
    public void A_window_that_opens_under_a_resting_mouse_is_entered()
    {
        fingers.AddListener("below", 0, 0, 100, 100);
        fingers.Frame(InputRecord.Move(new(50, 50)));
        fingers.Take();
        fingers.AddListener("window", 0, 0, 100, 100);
        // No record is posted. The frame itself must notice that something else now lies under the
        // mouse.
        fingers.Frame();
        Assert.Equal(["below exit", "window enter"], fingers.Take());
    }

    [Fact]
    public void Objects_of_the_world_are_touched_where_no_interface_lies_above()
    {
        Camera camera = new SceneObject("camera").Add<Camera>();
        // This is half the height of 720. The camera stays at the origin, so the middle of the
        // screen, (640, 360), shows the place where the areas below lie.
        camera.orthographicSize = 360; // one unit a pixel
        List<string> heard = [];
        // Makes an area of 100 by 100 at the origin that notes its clicks. With both in the same
        // place, the higher sortingOrder decides who gets the click.
        SceneObject Area(string name, int order)
        {
            SceneObject made = new(name);
            made.Add<SpriteRenderer>().sortingOrder = order;
            made.Add<BoxArea>().size = new(100, 100);
            made.Add(new ClickEar { Heard = heard });
            return made;
        }
        Area("tower", 5);
        Area("house", 3);
        fingers.Click(new(640, 360));
        Assert.Equal(["tower"], heard);
        Assert.False(fingers.World.pointers.IsOverInterface(new(640, 360)));

        // Covers 600 to 700 by 300 to 400 and so the middle of the screen, where the tower was
        // hit.
        fingers.AddListener("window", 600, 300, 100, 100);
        fingers.Click(new(640, 360));
        Assert.Equal(["tower"], heard);
        Assert.True(fingers.World.pointers.IsOverInterface(new(640, 360)));
    }

    [Fact]
    public void A_click_that_closes_a_window_is_not_meant_for_what_lies_below()
    {
        SceneObject window = fingers.AddListener("window", 600, 300, 100, 100);
        window.Add(new ClosingEar());
        fingers.Click(new(640, 360));
        Assert.False(window.active);
        // The window is inactive by now, but the answer holds until the next frame. Otherwise game
        // code that asks after the click would act on what lies below.
        Assert.True(fingers.World.pointers.IsOverInterface(new(640, 360)));
        fingers.Frame();
        Assert.False(fingers.World.pointers.IsOverInterface(new(640, 360)));
    }

    private sealed class ClosingEar : Component, IPointerClickHandler
    {
        public void PointerClicked(PointerEventData data) => sceneObject.active = false;
    }

    private sealed class ClickEar : Component, IPointerClickHandler
    {
        /// <summary>
        /// The test's own list. It gets bare names, without the kind of event that the listeners of
        /// Fingers add.
        /// </summary>
        public required List<string> Heard;

        public void PointerClicked(PointerEventData data) => Heard.Add(sceneObject.name);
    }
}
