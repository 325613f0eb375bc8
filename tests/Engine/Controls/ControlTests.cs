/*
 * Drives text fields, sliders, toggles, buttons, lists and strips through posted keys and pointer
 * moves, and checks what they report and where they come to rest. The constructor opens one window
 * on a stage of its own for each test; controls go into its content, and their callbacks write
 * into heard, whose order is then compared. Tests mostly let the game run for a tenth of a second
 * after adding controls and before asking where they are, so that positions come from a finished
 * layout. FillList and Hold do the steps that several tests share.
 */
using Viruzurive.Common.Pictures;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.Engine.Controls;

/// <summary>The kit's controls, used by hand.</summary>
public sealed class ControlTests : IDisposable
{
    private readonly WindowStage game = new();
    private readonly List<string> heard = [];
    private readonly KitWindow window;

    public ControlTests()
    {
        window = new("Window", game.Manager.transform, 600);
    }

    private Transform Content => window.content;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_text_is_typed_selected_copied_and_limited()
    {
        // The text typed has 6 characters, so the limit of 12 has room for the first paste and
        // none for the second, which therefore reports no change.
        TextField field = Content.AddTextField(limit: 12);
        field.changed = text => heard.Add(text);
        field.ended = text => heard.Add("ended " + text);
        game.Run(.1f);
        game.Stage.Type("lost"); // nobody listens yet
        game.Stage.Click(WindowStage.Middle(field));
        game.Stage.Type("<b>oak");
        Hold(Key.LeftControl, Key.A, Key.C);
        // End drops the selection that Ctrl+A made; otherwise the first paste would replace the
        // text instead of adding to it.
        game.Stage.Press(Key.End);
        Hold(Key.LeftControl, Key.V, Key.V);
        Assert.Equal("<b>oak<b>oak", field.text);
        // Backspace must now do nothing, and the click outside the field ends the typing. Neither
        // adds a change to the list.
        field.readOnly = true;
        game.Stage.Press(Key.Backspace);
        game.Stage.Click(new(20, 20));
        Assert.Equal(["<b>oak", "<b>oak<b>oak", "ended <b>oak<b>oak"], heard);
    }

    [Fact]
    public void A_caret_stands_where_the_pointer_puts_it_even_in_a_text_that_is_longer_than_its_field()
    {
        TextField field = Content.AddTextField();
        // A width of 100 is too narrow for the text, and the column mustn't stretch the field, or
        // nothing would have to scroll.
        field.sceneObject.Add(new LayoutItem { width = 100 });
        Content.sceneObject.Get<Column>().fillsAcross = false;
        field.text = "a long way to the river and back again";
        game.Run(.1f);
        Vector2 middle = WindowStage.Middle(field);
        // The text shows its beginning at first, so 37 left of the middle is where its first
        // letter stands and the underscore lands at index 0.
        game.Stage.Click(middle with { X = middle.X - 37 });
        game.Stage.Type("_");
        Assert.Equal('_', field.text[0]);
        game.Stage.Press(Key.End);
        game.Stage.Type("!");
        game.Stage.Click(middle with { X = middle.X + 37 }); // its end is seen now
        game.Stage.Type("?");
        Assert.EndsWith("again!?", field.text);
    }

    [Fact]
    public void Lines_are_walked_through_with_the_arrows()
    {
        TextField field = Content.AddTextField(lines: 3);
        game.Run(.1f);
        game.Stage.Click(WindowStage.Middle(field));
        game.Stage.Type("one");
        game.Stage.Press(Key.Enter);
        game.Stage.Press(Key.Enter);
        game.Stage.Type("three");
        // The caret goes from the end of "three" to the empty second line, which becomes "2". The
        // next Up reaches "one", where Home makes sure that the digit is put before the word.
        game.Stage.Press(Key.Up);
        game.Stage.Type("2");
        game.Stage.Press(Key.Up);
        game.Stage.Press(Key.Home);
        game.Stage.Type("1");
        Assert.Equal("1one\n2\nthree", field.text);
    }

    [Fact]
    public void A_slider_reports_changes_only()
    {
        Slider slider = Content.AddSlider(changed: value => heard.Add(value.ToString("0.00")));
        (slider.minValue, slider.maxValue, slider.wholeNumbers) = (1, 5, true);
        slider.sceneObject.Add(new LayoutItem { width = 230 });
        game.Run(.1f);
        // Setting the range may already have reported a value; the list has to hold what the drag
        // does and nothing else.
        heard.Clear();
        Vector2 left = slider.rectangle.ToWorld(new(slider.rectangle.rect.Left + 15, 0)),
            right = slider.rectangle.ToWorld(new(slider.rectangle.rect.Right, 0));
        // The drag starts at the value 1, which is no change, and ends 300 beyond the right edge.
        // There the value stays at 5 and isn't reported again.
        game.Stage.Drag(left, right + new Vector2(300, 0));
        Assert.Equal(["2.00", "3.00", "4.00", "5.00"], heard);
        game.Stage.Click(left);
        Assert.Equal(1, slider.value);
        // Tab gives the slider the keyboard; with whole numbers one press of Right then goes from
        // 1 to 2.
        game.Stage.Press(Key.Tab);
        game.Stage.Press(Key.Right);
        Assert.Equal(2, slider.value);
    }

    [Fact]
    public void One_of_a_group_is_always_on()
    {
        ToggleGroup group = new();
        // The first toggle is on before the group is set, so the group takes it over as chosen
        // without reporting anything.
        Toggle[] toggles = [.. Enumerable.Range(0, 3).Select(i => Content.AddCheck(i == 0, on => heard.Add($"{i} {on}")))];
        foreach (Toggle toggle in toggles)
            toggle.group = group;
        game.Run(.1f);
        // The first click turns toggle 0 off before it turns toggle 2 on. The second would turn
        // off the last one that is on, so it changes and reports nothing.
        game.Stage.Click(WindowStage.Middle(toggles[2]));
        game.Stage.Click(WindowStage.Middle(toggles[2]));
        Assert.Equal(["0 False", "2 True"], heard);
        Assert.Same(toggles[2], group.chosen);
    }

    [Fact]
    public void A_button_answers_in_the_same_frame_and_says_why_it_is_off()
    {
        Button button = Content.AddButton(ButtonKind.Main, "ui/ID_OK", () => heard.Add("clicked"));
        game.Run(.1f);
        Vector2 middle = WindowStage.Middle(button);
        // Press and release are posted one by one, with a single step after each, to look at the
        // button in the very frame that takes the press.
        game.Stage.machine.input.Post(InputRecord.Press(middle));
        game.Stage.Step();
        Assert.Same(button.look!.Pressed, button.image!.sprite);
        game.Stage.machine.input.Post(InputRecord.Release(middle));
        game.Stage.Step();
        button.offReason = new("Closed", "The bridge is up.");
        button.interactable = false;
        // A click on a button that is off doesn't call clicked, so the list keeps its one entry,
        // but it brings up the hint with the reason.
        game.Stage.Click(middle);
        Assert.Equal(["clicked"], heard);
        HintBubble hint = game.Manager.sceneObject.FindAll<HintBubble>().Single();
        Assert.Equal(1, hint.group.alpha);
        game.Stage.Move(new(10, 10));
        Assert.Equal(0, hint.group.alpha);
        game.Stage.Move(middle);
        Assert.Equal(1, hint.group.alpha);
        CanvasGroup faded = Content.sceneObject.Find<CanvasGroup>() ?? Content.sceneObject.Add<CanvasGroup>();
        faded.alpha = 0;
        // The pointer hasn't moved: the hint has to notice by itself that its button has faded
        // from sight.
        game.Run(.1f);
        Assert.Equal(0, hint.group.alpha); // there is nothing left to explain
        faded.alpha = 1;
        game.Stage.Move(new(10, 10));
        game.Stage.Move(middle);
        Assert.Equal(1, hint.group.alpha);
        // No step follows, so the hint must vanish in the setter's own call and not in a later
        // frame.
        button.interactable = true;
        Assert.Equal(0, hint.group.alpha);
    }

    [Fact]
    public void A_sign_tells_its_name_to_whoever_rests_on_it_until_it_is_pressed()
    {
        Button button = Content.AddIconButton("button/round", "map").Called("ui/ID_OK");
        game.Run(.1f);
        HintBubble hint = game.Manager.sceneObject.FindAll<HintBubble>().Single();
        Vector2 middle = WindowStage.Middle(button);
        game.Stage.Move(middle);
        Assert.Equal(1, hint.group.alpha);
        Assert.Contains(hint.sceneObject.FindAll<Label>(), label => label.text == Localization.Loc("ui/ID_OK"));
        Assert.InRange(hint.sceneObject.rectangle.size.X, 40, 120); // no wider than its words
        game.Stage.Click(middle);
        Assert.Equal(0, hint.group.alpha);
    }

    [Fact]
    public void A_list_is_dragged_flung_and_springs_back()
    {
        CustomScrollRect list = FillList(20);
        Vector2 middle = WindowStage.Middle(list);
        Assert.Equal(1, list.verticalNormalizedPosition);
        list.OnDragStarted += () => heard.Add("started");
        list.OnDragEnded += () => heard.Add("ended");

        // Position 1 is the top of the list and 0 its bottom. Y points up, so dragging by +100
        // pushes the rows up and the position falls.
        game.Stage.Drag(middle, middle + new Vector2(0, 100));
        float after = list.verticalNormalizedPosition;
        Assert.InRange(after, 0, .98f);
        game.Run(1.5f);
        Assert.True(list.verticalNormalizedPosition < after); // it went on by itself
        Assert.Equal(["started", "ended"], heard);

        // From the top, a drag downwards pulls the list past 1. It may stay there while it is
        // held, but has to come back to 1 within the 1.5 seconds.
        list.verticalNormalizedPosition = 1;
        game.Stage.Drag(middle, middle - new Vector2(0, 150)); // beyond its end
        Assert.True(list.verticalNormalizedPosition > 1);
        game.Run(1.5f);
        Assert.Equal(1, list.verticalNormalizedPosition, 3);

        game.Stage.Wheel(middle, -1);
        Assert.True(list.verticalNormalizedPosition < 1);
    }

    [Fact]
    public void A_strip_shows_whole_cards_however_it_is_moved()
    {
        CustomScrollRect strip = Content.AddStrip().Taking(height: 100);
        for (int i = 0; i < 12; i++)
            strip.content.AddPlace("card", 120, 90);
        game.Run(.1f);
        Vector2 middle = WindowStage.Middle(strip);
        // How many cards fit depends on the window's width, so the number is measured here and the
        // later checks are built on it.
        int inSight = Seen().Count;
        Assert.InRange(inSight, 2, 8);
        Assert.Equal(0, Seen()[0]);

        // One notch of the wheel is one card: two notches lead from card 0 to card 2, and one
        // notch back leads to card 1.
        game.Stage.Wheel(middle, -2);
        Assert.Equal(2, FirstAfterRest());
        game.Stage.Wheel(middle, 1);
        Assert.Equal(1, FirstAfterRest());
        // 170 is more than one card of 120, and the fling may add some more, so a range is
        // expected instead of one number.
        game.Stage.Drag(middle, middle - new Vector2(170, 0));
        Assert.InRange(FirstAfterRest(), 2, 6);
        strip.ShowAtStart(Card(1));
        Assert.Equal(1, FirstAfterRest());
        game.Stage.Click(strip.moreAfter!.rectangle.worldMiddle);
        // The arrow turns a page of as many cards as are in sight, but not past the last full
        // page. With 5 in sight it leads from card 1 to min(6, 7) = 6; with 6 in sight, to min(7,
        // 6) = 6.
        Assert.Equal(Math.Min(1 + inSight, 12 - inSight), FirstAfterRest());

        RectTransform Card(int i) => strip.content.children[i].sceneObject.rectangle;
        int FirstAfterRest()
        {
            // Waits until the strip has settled and checks that no card is cut off: as many must
            // be whole as at the beginning.
            game.Run(1.5f);
            Assert.Equal(inSight, Seen().Count);
            return Seen()[0];
        }
        // The cards that lie completely within the window.
        List<int> Seen() =>
            [
                .. Enumerable
                    .Range(0, 12)
                    .Where(i =>
                        strip.viewport.ToLocal(Card(i).ToWorld(Card(i).rect.Lower)).X >= strip.viewport.rect.Left
                        && strip.viewport.ToLocal(Card(i).ToWorld(Card(i).rect.Upper)).X <= strip.viewport.rect.Right
                    ),
            ];
    }

    [Fact]
    public void The_last_page_of_a_strip_is_turned_whole()
    {
        CustomScrollRect strip = Content.AddLooseStrip(0).Taking(height: 100);
        // The viewport has its size only after a layout, and the width of the card is taken from
        // it.
        game.Run(.1f);
        // At 1.9 times the viewport's width, .9 of a page is left to scroll. A turn has to cover
        // that shorter way completely, first to position 1 and then back to 0.
        strip.content.AddPlace("Wide", strip.viewport.size.X * 1.9f, 100);
        game.Run(.1f);
        foreach (int end in (int[])[1, 0])
        {
            strip.Turn(end == 1 ? 1 : -1);
            game.Run(3);
            Assert.Equal(end, strip.horizontalNormalizedPosition, .005f);
        }
    }

    [Fact]
    public void A_list_that_fits_stays_where_its_pivot_says()
    {
        // Two rows need less than the list's height of 300, so there is nothing to scroll: the
        // dragged row returns to its place and the scrollbar is hidden.
        CustomScrollRect list = FillList(2);
        Vector2 row = WindowStage.Middle(list.content.children[0].sceneObject.Get<Image>());
        game.Stage.Drag(row, row - new Vector2(0, 60));
        game.Run(1);
        Assert.Equal(row, WindowStage.Middle(list.content.children[0].sceneObject.Get<Image>()));
        Assert.False(list.verticalScrollbar!.sceneObject.active);
    }

    [Fact]
    public void Tab_leads_from_control_to_control_within_reach_and_lists_follow()
    {
        CustomScrollRect list = FillList(10, (row, i) => row.transform.AddButton(ButtonKind.Second, clicked: () => heard.Add($"row {i}")));
        Button below = Content.AddButton(ButtonKind.Second, clicked: () => heard.Add("below"));
        game.Run(.1f);
        // The first Tab reaches row 0 and the ninth row 8, which lies below what the list shows at
        // first, so the list has to scroll along.
        for (int i = 0; i < 9; i++)
            game.Stage.Press(Key.Tab);
        game.Stage.Press(Key.Space);
        Assert.True(list.verticalNormalizedPosition < .3f);
        // Two more lead over row 9 to the button below the list.
        game.Stage.Press(Key.Tab);
        game.Stage.Press(Key.Tab);
        game.Stage.Press(Key.Enter);
        Assert.Equal(["row 8", "below"], heard);

        // The cover takes the pointer across the whole screen, as another window would. The button
        // stays active, yet the keyboard has to let go of it.
        SceneObject cover = new("cover", game.Manager.transform, rectangle: true);
        cover.rectangle.Stretch();
        cover.Add<TouchArea>();
        game.Stage.Press(Key.Enter); // what lies under another window is out of reach
        Assert.Equal(2, heard.Count);
        Assert.Null(game.Stage.world.keyboard.current);
        Assert.True(below.isActive);
    }

    [Fact]
    public void The_keyboards_frame_isnt_drawn_across_what_opens_above()
    {
        Content.AddButton(ButtonKind.Second);
        KeyboardFrame frame = game.Manager.sceneObject.FindAll<KeyboardFrame>().Single();
        game.Run(1);
        game.Stage.Press(Key.Tab);
        Assert.True(IsSeen());
        SceneObject cover = new("cover", game.Manager.transform, rectangle: true);
        cover.rectangle.Stretch();
        cover.Add<TouchArea>();
        Assert.False(IsSeen());

        // Draws the same moment with and without the frame. No step lies between the two, so a
        // difference in the bytes can come from the frame alone; if there is none, the frame is
        // hidden or covered.
        bool IsSeen()
        {
            byte[] with = Draw(isOn: true);
            return !with.AsSpan().SequenceEqual(Draw(isOn: false));
        }

        byte[] Draw(bool isOn)
        {
            frame.enabled = isOn;
            game.Stage.machine.Draw();
            using PixelSheet sheet = game.Stage.machine.screen.Read();
            return sheet.Bytes.ToArray();
        }
    }

    [Fact]
    public void A_window_that_rests_makes_no_garbage_and_few_draw_calls()
    {
        window.AddTitle("ui/ID_OK");
        FillList(20, (row, i) =>
        {
            row.transform.AddIcon("gold");
            row.transform.AddText(TextStyles.RowTitle).Taking(share: 1).text = $"row {i} <sprite name=\"key\">5";
            row.transform.AddBar("health").share = i / 20f;
            row.transform.AddButton(ButtonKind.Main, "ui/ID_YES");
        });
        Content.AddTextField().text = "text";
        // The first second of steps lets layouts, texts and buffers be made. What is measured
        // afterwards is a window at rest, where a single allocated byte fails the test.
        for (int i = 0; i < 60; i++)
            game.Stage.Step();
        Assert.Equal(
            0,
            Garbage.Of(() =>
            {
                for (int i = 0; i < 60; i++)
                    game.Stage.Step();
            })
        );
        Assert.InRange(game.Stage.machine.batch.drawCalls, 1, 16); // a large window is worth some: far fewer than it has pictures
    }

    /// <summary>
    /// Makes a list 300 high, hands each new row with its index to fill, and runs the game briefly
    /// so that callers can use positions at once.
    /// </summary>
    private CustomScrollRect FillList(int rows, Action<Row, int>? fill = null)
    {
        CustomScrollRect list = Content.AddList().Taking(height: 300);
        for (int i = 0; i < rows; i++)
        {
            Row row = list.content.AddListRow();
            fill?.Invoke(row, i);
        }
        game.Run(.1f);
        return list;
    }

    /// <summary>
    /// Presses the other keys one after another while the first is held. The last step is needed
    /// for the release to be taken in; without it the key would still count as held when the test
    /// goes on.
    /// </summary>
    private void Hold(Key key, params Key[] then)
    {
        game.Stage.machine.input.Post(InputRecord.KeyDown(key));
        foreach (Key each in then)
            game.Stage.Press(each);
        game.Stage.machine.input.Post(InputRecord.KeyUp(key));
        game.Stage.Step();
    }
}
