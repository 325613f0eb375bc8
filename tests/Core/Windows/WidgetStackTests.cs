/*
 * Checks the order in which the manager stacks its windows, what it hides, shades and closes, and
 * which events are reported on the way. A test adds SampleWidgets to the manager of a fresh
 * WindowStage, opens and closes them, and looks at their states, their sibling indices or the list
 * Heard. Manager and widgets write to that one list, so the order between them can be compared,
 * and Take drops what came before the part under test. Windows with an animation need time to run
 * before they arrive, those without are there at once.
 */
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Input;

namespace Viruzurive.Tests.Core.Windows;

public sealed class WidgetStackTests : IDisposable
{
    private readonly WindowStage game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Single_mode_hides_what_lies_between_the_window_and_the_screen_below_all()
    {
        SampleWidget a = Add("A", bornVisible: true),
            b = Add("B"),
            c = Add("C", single: true);
        game.Stage.Step();
        b.Open();
        c.Open();
        // Checked without a step in between: C hides B as soon as it opens, while A, the lowest,
        // is still seen.
        Assert.Equal((true, false, true), (a.IsSeen, b.IsSeen, c.IsSeen));
        c.Close();
        game.Run(.3f);
        Assert.Equal((true, true, false), (a.IsSeen, b.IsSeen, c.IsSeen));
    }

    /// <summary>
    /// When the titles of several windows lie above each other, only the uppermost is shown. A card beside a window leaves that window's
    /// title visible.
    /// </summary>
    [Theory]
    [InlineData(true, "false false true")]
    [InlineData(false, "false true true")]
    public void A_title_hides_those_below_it(bool isAlone, string seen)
    {
        // The windows are opened in the order A, B, C, so C ends on top. A stays hidden in both
        // rows, because B's title lies above it. The row decides about B alone.
        WindowTitle[] titles = [.. ((string[])["A", "B", "C"]).Select(AddTitled)];
        titles[^1].isAlone = isAlone;
        foreach (WindowTitle title in titles)
            title.Get<SampleWidget>().Open();
        Assert.Equal(seen, string.Join(' ', titles.Select(title => title.ribbon.active ? "true" : "false")));

        // The ribbon is an object of its own below the window, so a title can be hidden while its
        // window stays active.
        WindowTitle AddTitled(string name)
        {
            SampleWidget window = Add(name);
            return window.sceneObject.Add(new WindowTitle { ribbon = new("Ribbon", window.transform, rectangle: true) });
        }
    }

    /// <summary>Hidden windows aren't drawn. The player must not notice, not even while the upper window opens or closes.</summary>
    [Fact]
    public void What_a_window_covers_is_left_out_and_nobody_sees_that()
    {
        IMessageDialog below = game.Make<IMessageDialog>("Metagame/UI/Dialogs/MessageDialog"),
            above = game.Make<IMessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        SceneObject picture = new("Picture", Add("A", bornVisible: true).transform, rectangle: true);
        picture.rectangle.sizeDelta = new(20);
        picture.Add(new RawImage { texture = game.Stage.machine.batch.textures.CreateTarget(20, 20) });
        below.ShowMessage("Below", closedCallback: null);
        game.Run(1);
        above.ShowMessage("Above", closedCallback: null);
        // Counts the frames in which covering has spared draw calls. Without this count the
        // comparison of pictures would also pass if nothing were left out.
        int leftOut = 0;
        for (int frame = 0; frame < 40; frame++)
        {
            // Frames 0 to 19 show the upper dialog opening, .6 seconds in total. From frame 20 on
            // it closes.
            if (frame == 20)
                game.Stage.Press(Key.Escape);
            // Time moves on here and not in Draw, so the pictures below show the same moment and
            // can be compared byte by byte.
            game.Stage.machine.Step(.03f, draws: false);
            Draw(covers: true); // letters come to rest
            (byte[] seen, int calls) = Draw(covers: true);
            (byte[] whole, int allCalls) = Draw(covers: false);
            Assert.True(whole.AsSpan().SequenceEqual(seen), $"frame {frame}");
            if (calls < allCalls)
                leftOut++;
        }
        Assert.True(leftOut > 10);

        (byte[], int) Draw(bool covers)
        {
            foreach (Cover cover in game.Stage.world.scenes.FindAll<Cover>())
                cover.enabled = covers;
            game.Stage.machine.Draw();
            using PixelSheet sheet = game.Stage.machine.screen.Read();
            // The bytes are copied, because the sheet is disposed of on return.
            return (sheet.Bytes.ToArray(), game.Stage.machine.batch.drawCalls);
        }
    }

    /// <summary>
    /// The manager's events give top, opened, closing and closed. Covered, uncovered, active and
    /// inactive come from the widgets. On the way out A is uncovered before B is closed, but
    /// becomes top after that.
    /// </summary>
    [Fact]
    public void A_window_tells_its_way_in_order_and_so_does_the_one_below()
    {
        SampleWidget a = Add("A", bornVisible: true),
            b = Add("B", animated: true);
        game.Stage.Step();
        game.Take();
        b.Open();
        Assert.Equal(State.Animated, b.state);
        Assert.False(game.Manager.IsWidgetOpened(nameof(SampleWidget) + "?"));
        game.Run(.3f);
        Assert.Equal(["A covered", "B top", "B active", "B opened"], game.Take());
        b.Close();
        b.Open(); // ignored on its way out
        game.Run(.3f);
        Assert.Equal(["B closing", "B inactive", "A uncovered", "B closed", "A top"], game.Take());
        Assert.Equal(State.Opened, a.state);
    }

    /// <summary>
    /// Escape doesn't cut the opening off. The closing is told first, then the opening is completed
    /// within the same key press, so whoever counts opened and closed gets a pair.
    /// </summary>
    [Fact]
    public void The_back_key_during_an_opening_lets_it_arrive_first()
    {
        Add("A", bornVisible: true);
        SampleWidget b = Add("B", animated: true);
        game.Stage.Step();
        b.Open();
        game.Take();
        game.Stage.Press(Key.Escape);
        Assert.Equal(["B closing", "B active", "B opened"], game.Take());
        game.Run(.3f);
        Assert.Equal(["B inactive", "A uncovered", "B closed", "A top"], game.Take());
        Assert.Equal(State.Closed, b.state);
    }

    [Fact]
    public void The_back_key_closes_only_the_top_window_and_only_if_that_lets_it()
    {
        SampleWidget a = Add("A", bornVisible: true),
            b = Add("B", ignoresBack: true);
        game.Stage.Step();
        b.Open();
        game.Stage.Press(Key.Escape);
        Assert.Equal((State.Opened, State.Opened), (a.state, b.state));
        // B ignores the key but not a call of Close. Once B is gone, the same key reaches A.
        b.Close();
        game.Stage.Press(Key.Escape);
        Assert.Equal(State.Closed, a.state);
        game.Stage.Press(Key.Escape); // nothing is left to close
    }

    /// <summary>
    /// The wait runs from the last key to the opening. After .5 seconds the window counts as asked
    /// for, and its Enter works at once. After 1.5 it doesn't, unless the frames last a second, as
    /// in the third row.
    /// </summary>
    [Theory]
    [InlineData(.5f, 30, 1)]
    [InlineData(1.5f, 30, 0)] // nobody has asked for it
    [InlineData(1.5f, 1, 1)] // he has, and his computer is slow
    public void A_window_that_opens_by_itself_takes_no_Enter_in_its_first_second(float afterLastKey, float framesPerSecond, int expected)
    {
        Add("A", bornVisible: true, ignoresBack: true);
        SampleWidget b = Add("B");
        int clicks = 0;
        // Enter presses the default button, so clicks counts the Enters that the window has taken.
        b.transform.AddButton(ButtonKind.Main, "ui/ID_OK", () => clicks++).isDefault = true;
        game.Stage.Press(Key.Up);
        game.Stage.Run(afterLastKey, framesPerSecond);
        b.Open();
        // Leads to .2 seconds after the opening, well within the first second. The run of one
        // second below leads past it, and from then on Enter counts whatever the row says.
        game.Run(.2f);
        game.Stage.Press(Key.Enter);
        Assert.Equal(expected, clicks);
        game.Run(1);
        game.Stage.Press(Key.Enter);
        Assert.Equal(expected + 1, clicks);
        b.Close();
        // The same wait as in the later rows, now at the quick frames of Run, so this window opens
        // unasked. Escape must work even where Enter is held back.
        game.Stage.Press(Key.Up);
        game.Run(1.5f);
        b.Open();
        game.Stage.Press(Key.Escape); // closing loses nothing
        Assert.Equal(State.Closed, b.state);
    }

    /// <summary>On a slow computer the player clicks on at what he sees, while the window that he has asked for gets ready.</summary>
    [Theory]
    [InlineData(.02f, 2)]
    [InlineData(.5f, 0)]
    public void A_click_or_Enter_from_before_a_window_was_seen_presses_nothing_in_it(float frameSeconds, int expected)
    {
        SampleWidget a = Add("A");
        int clicks = 0;
        Vector2 place = WindowStage.Middle(a.transform.AddButton(ButtonKind.Main, "ui/ID_OK", () => clicks++));
        // With this click just before the opening, the window counts as one that the player has
        // asked for.
        game.Stage.Click(new(5, 5));
        a.Open();
        // The three records wait together and are handled in the one step below. If it lasts .02
        // seconds, the click and the Enter both count, which makes 2. If it lasts .5, they date
        // from before the window was seen, and neither counts.
        game.Stage.machine.input.Post(InputRecord.Press(place));
        game.Stage.machine.input.Post(InputRecord.Release(place));
        game.Stage.machine.input.Post(InputRecord.KeyDown(Key.Enter));
        game.Stage.Step(frameSeconds);
        Assert.Equal(expected, clicks);
        // This is 20 aside but still on the button. The window has been through a step by now, so
        // the click counts in both rows.
        game.Stage.Click(place + new Vector2(20, 0));
        Assert.Equal(expected + 1, clicks);
    }

    [Fact]
    public void Whoever_has_closed_a_window_presses_nothing_in_it_any_more()
    {
        SampleWidget a = Add("A", animated: true);
        int clicks = 0;
        Button main = a.transform.AddButton(ButtonKind.Main, "ui/ID_OK", () => clicks++);
        main.isDefault = true;
        // The second lap shows that a window which refused input while closing takes it again once
        // it is reopened. One Enter a lap counts, so clicks equals lap.
        for (int lap = 1; lap <= 2; lap++)
        {
            a.Open();
            game.Run(.6f);
            game.Stage.Press(Key.Enter);
            a.Close();
            game.Stage.Press(Key.Enter);
            game.Stage.Click(WindowStage.Middle(main));
            // The closing animation still runs, so the button is there to be hit, yet the Enter
            // and the click after Close must have added nothing.
            Assert.Equal((State.Animated, lap), (a.state, clicks));
            game.Run(.6f);
        }
    }

    [Fact]
    public void The_shade_lies_directly_beneath_the_top_window_and_closes_it()
    {
        Add("A", bornVisible: true);
        SampleWidget b = Add("B", fades: true),
            c = Add("C");
        game.Stage.Step();
        c.Open();
        b.Open();
        Assert.True(game.Manager.shadow!.sceneObject.active);
        // A higher sibling index lies further up, so one less than B's puts the shade between B
        // and C.
        Assert.Equal(b.transform.siblingIndex - 1, game.Manager.shadow.transform.siblingIndex);
        // This point lies outside B and hits the shade. C becomes top and doesn't darken, so the
        // shade is switched off afterwards.
        game.Stage.Click(new(20, 20));
        Assert.Equal((State.Closed, State.Opened), (b.state, c.state));
        Assert.False(game.Manager.shadow.sceneObject.active);
    }

    [Fact]
    public void A_remark_leaves_the_window_that_it_speaks_of_in_charge()
    {
        Add("A", bornVisible: true);
        SampleWidget window = Add("B", fades: true),
            remark = Add("C", isRemark: true),
            question = Add("D", fades: true);
        game.Stage.Step();
        // The question ends on top and takes the shade with it. When it closes, the shade must
        // return to its place below B and not stop below the remark.
        foreach (SampleWidget widget in (SampleWidget[])[window, remark, question])
            widget.Open();
        question.Close();
        game.Stage.Step();
        Assert.Equal(
            (window.transform.siblingIndex - 1, window.transform.siblingIndex + 1),
            (game.Manager.shadow!.transform.siblingIndex, remark.transform.siblingIndex)
        );
        // The remark lies above B, yet the key goes to B.
        game.Stage.Press(Key.Escape);
        Assert.Equal((State.Closed, State.Opened), (window.state, remark.state));
    }

    /// <summary>A lesson highlights a button of a window. Meanwhile a question to the player opens over both, and closes again.</summary>
    [Fact]
    public void The_shade_goes_back_beneath_the_window_that_darkens()
    {
        Add("A", bornVisible: true);
        SampleWidget window = Add("B", fades: true),
            lesson = Add("C"),
            question = Add("D", fades: true);
        game.Stage.Step();
        foreach (SampleWidget widget in (SampleWidget[])[window, lesson, question])
            widget.Open();
        // The lesson is an ordinary window that doesn't darken, so the shade passes it by and goes
        // beneath the next one down that does.
        question.Close();
        game.Stage.Step();
        Assert.Equal(
            (window.transform.siblingIndex - 1, window.transform.siblingIndex + 1),
            (game.Manager.shadow!.transform.siblingIndex, lesson.transform.siblingIndex)
        );
    }

    [Fact]
    public void A_double_tap_on_a_closing_window_shuts_no_other_one()
    {
        SampleWidget a = Add("A", animated: true),
            b = Add("B", animated: true);
        game.Stage.Step();
        a.Open();
        game.Run(.3f);
        // A is closed, closed again a step later while its animation runs, and then broken off.
        // The repeated calls must fall on A alone, so B, opened right after them, is still open
        // half a second later.
        a.Close();
        game.Stage.Step();
        a.Close();
        game.Stage.Step();
        a.CloseInstantly();
        b.Open();
        game.Run(.5f);
        Assert.Equal((State.Closed, State.Opened), (a.state, b.state));
        a.Open(); // whatever the broken off closing left of it, it is whole again
        game.Run(.5f);
        Assert.Equal((1, Vector3.One), (a.animatedPart!.alpha, a.animatedPart.transform.localScale));
    }

    [Fact]
    public void Windows_that_are_destroyed_while_open_leave_the_stack_and_only_the_living_hear_of_it()
    {
        SampleWidget a = Add("A", bornVisible: true),
            b = Add("B", fades: true),
            c = Add("C", single: true),
            d = Add("D");
        game.Stage.Step();
        foreach (SampleWidget widget in (SampleWidget[])[b, c, d])
            widget.Open();
        game.Take();
        foreach (SampleWidget widget in (SampleWidget[])[b, c, d])
            widget.Release();
        game.Stage.Step();
        // The released windows are reported as closed with no closing before it, under the name
        // that WindowStage gives to destroyed ones. Entries of their own, such as inactive, are
        // missing, and A is uncovered once although three windows leave.
        Assert.Equal(["A uncovered", "gone closed", "gone closed", "gone closed", "A top"], game.Take());
        Assert.Same(a, game.Manager.topWidget);
        Assert.False(game.Manager.shadow!.sceneObject.active);
    }

    [Fact]
    public void An_opening_that_nobody_reported_is_not_reported_with_the_next_one()
    {
        SampleWidget a = Add("A");
        game.Stage.Step();
        // Opened and closed with no step in between. If a report of this opening were still
        // pending, it would come along with the next one and make two entries.
        a.OpenInstantly();
        a.CloseInstantly();
        game.Take();
        a.Open();
        Assert.Equal(1, game.Take().Count(what => what == "A opened"));
    }

    [Fact]
    public void Closing_all_leaves_the_loading_screen_and_a_window_opened_twice_is_a_fault()
    {
        SampleWidget a = Add("A", animated: true),
            b = Add("B");
        game.Stage.Step();
        a.Open();
        b.Open();
        game.Take();
        game.Manager.CloseAllWidgets();
        Assert.DoesNotContain("A closing", game.Take());
        Assert.Null(game.Manager.topWidget);
        // The stack is empty after CloseAllWidgets, so this first call takes A in again. The
        // second finds it there and throws.
        game.Manager.MakeTopMost(a);
        Assert.Throws<ArgumentException>(() => game.Manager.MakeTopMost(a));
    }

    /// <summary>
    /// Puts a window below the manager and hands it the list that the manager's events go to as
    /// well. The flags default to false, so a test names just the traits that it depends on.
    /// </summary>
    private SampleWidget Add(
        string name,
        bool animated = false,
        bool single = false,
        bool fades = false,
        bool bornVisible = false,
        bool ignoresBack = false,
        bool isRemark = false
    ) => SampleWidget.Make(game.Manager.transform, name, game.Heard, animated, single, fades, bornVisible, ignoresBack, isRemark);
}
