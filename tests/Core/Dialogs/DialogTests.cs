/*
 * Shows dialogs on a WindowStage, lets time pass with Run and answers them by click or key. The
 * callbacks write into the shared list heard, so its content and order tell which answers came and
 * how often. Windows open and close over several frames, so the seconds given to Run matter: some
 * tests wait until a window rests, others strike in the midst of its movement. xunit makes a new
 * instance for every test, so neither the stage nor the list carries over.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.Core.Dialogs;

/// <summary>Dialogs answered by clicks and keys.</summary>
public sealed class DialogTests : IDisposable
{
    private readonly WindowStage game = new();
    private readonly List<string> heard = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_second_message_takes_the_place_of_the_first()
    {
        MessageDialog dialog = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        dialog.ShowMessage("one", () => heard.Add("one closed"));
        // No frame runs between the two calls. The first message is replaced and its callback
        // dropped, so only "two closed" is heard.
        dialog.ShowMessage("two", () => heard.Add("two closed"));
        game.Run(.3f);
        Assert.Equal("two", dialog.messageText.text);
        game.Click("ui/ID_OK");
        game.Run(.3f);
        Assert.Equal(["two closed"], heard);
    }

    [Theory]
    [InlineData(.3f)]
    [InlineData(.06f)] // the last one is still opening
    public void A_message_can_be_read_while_a_wait_box_lies_over_the_last_one(float seconds)
    {
        MessageDialog dialog = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        WaitDialog wait = game.Make<WaitDialog>("Metagame/UI/Dialogs/WaitDialog");
        dialog.ShowMessage("one", null);
        game.Run(seconds);
        wait.Open();
        // The wait box is closed only by this callback. If message two could not be clicked while
        // the box is open, both would stay open and the last check would fail.
        dialog.ShowMessage("two", wait.Close);
        game.Run(.5f);
        game.Click("ui/ID_OK");
        game.Run(.3f);
        Assert.Equal((State.Closed, State.Closed), (dialog.state, wait.state));
    }

    /// <summary>News that waited for the first message would take the place of the second, and whoever awaits its answer would wait for ever.</summary>
    [Fact]
    public void A_message_that_gives_way_to_another_leaves_no_gap_for_news()
    {
        MessageDialog dialog = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        WaitDialog wait = game.Make<WaitDialog>("Metagame/UI/Dialogs/WaitDialog");
        dialog.ShowMessage("one", null);
        game.Run(.3f);
        wait.Open();
        ((IWidgetsStatusProvider)UIManager.main).OnWidgetBecameTop += _ =>
        {
            // Plays the part of news that waits for its turn: whenever another widget becomes the
            // top one, it shows itself if the dialog is free. The dialog must therefore stay busy
            // while message one gives way to two, or "news" would be its text at the end.
            if (!dialog.isBusy)
                dialog.ShowNews("news", null);
        };
        dialog.ShowMessage("two", wait.Close);
        game.Run(.5f);
        Assert.Equal("two", dialog.messageText.text);
    }

    [Theory]
    [InlineData(.3f)]
    [InlineData(.06f)]
    public void A_question_can_be_answered_while_a_wait_box_lies_over_the_last_one(float seconds)
    {
        QuestionDialog dialog = game.Make<QuestionDialog>("Metagame/UI/Dialogs/QuestionDialog");
        WaitDialog wait = game.Make<WaitDialog>("Metagame/UI/Dialogs/WaitDialog");
        dialog.ShowQuestion("one?", null);
        game.Run(seconds);
        wait.Open();
        // The first question has no callback, so "two True" can come only from the second. The
        // same callback closes the wait box, which nothing else here does.
        dialog.ShowQuestion("two?", yes =>
        {
            heard.Add($"two {yes}");
            wait.Close();
        });
        game.Run(.5f);
        game.Click("ui/ID_YES");
        game.Run(.3f);
        Assert.Equal(["two True"], heard);
        Assert.Equal((State.Closed, State.Closed), (dialog.state, wait.state));
    }

    [Fact]
    public void A_double_click_on_yes_leaves_the_next_question_open()
    {
        QuestionDialog dialog = game.Make<QuestionDialog>("Metagame/UI/Dialogs/QuestionDialog");
        // The answer to the first question opens the second on the same dialog, so both clicks of
        // a double click meet the same yes button.
        dialog.ShowQuestion("one?", yes => dialog.ShowQuestion("two?", null));
        game.Run(1);
        game.Click("ui/ID_YES");
        game.Run(.2f);
        // Were this click taken as the answer to question two, the dialog would be closed after
        // the next .5 s instead of Opened.
        game.Click("ui/ID_YES");
        game.Run(.5f);
        Assert.Equal((State.Opened, "two?"), (dialog.state, dialog.questionText.text));
    }

    /// <summary>Beside a window lies the same shade as beside the next one.</summary>
    [Fact]
    public void A_double_click_beside_a_message_leaves_the_next_one_to_be_read()
    {
        MessageDialog dialog = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        dialog.ShowMessage("one", () => dialog.ShowMessage("two", () => heard.Add("two read")));
        game.Run(1);
        // The point (20, 20) lies beside the window. A click there closes a message just as its
        // button does, which the last click of this test relies on.
        game.Stage.Click(new(20, 20));
        game.Run(.2f);
        game.Stage.Click(new(20, 20));
        game.Run(.5f);
        Assert.Equal((State.Opened, "two"), (dialog.state, dialog.messageText.text));
        // By now message two has stood for at least half a second, so the same click that was
        // ignored before closes it and runs its callback.
        game.Stage.Click(new(20, 20));
        game.Run(.3f);
        Assert.Equal(["two read"], heard);
    }

    /// <summary>Whoever clicks his way through a chest has not read what its spare copies brought. A refusal can be closed at once.</summary>
    [Theory]
    [InlineData("news", true)]
    [InlineData("after another", true)]
    [InlineData("refusal", false)]
    public void What_follows_by_itself_is_not_closed_by_the_next_click(string what, bool isOpen)
    {
        MessageDialog dialog = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        if (what == "after another")
            dialog.ShowMessage("one", () => dialog.ShowMessage("two", null));
        // In the cases "news" and "refusal" nothing has been shown yet, and the click below only
        // marks the moment at which the player last clicked. In "after another" it closes message
        // one, whose callback shows two.
        game.Run(1);
        game.Stage.Click(new(20, 20));
        if (what == "news")
            dialog.ShowNews("news", null);
        if (what == "refusal")
            dialog.ShowMessage("no", null);
        // About .48 s after the first click, news and a message that followed another must still
        // withstand a click, while a refusal closes. After .3 s more the last click closes what is
        // left, so the protection ends somewhere between. For the refusal, already closed, that
        // last click must change nothing.
        game.Run(.48f);
        game.Stage.Click(new(20, 20));
        game.Run(.3f);
        Assert.Equal(isOpen, dialog.state == State.Opened);
        game.Stage.Click(new(20, 20));
        game.Run(.3f);
        Assert.Equal(State.Closed, dialog.state);
    }

    [Fact]
    public void A_message_from_the_callback_of_the_last_one_is_shown()
    {
        MessageDialog dialog = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        // The callback shows a message on the very dialog that is being closed. The rest of that
        // closing must not take the new message with it.
        dialog.ShowMessage("first", () => dialog.ShowMessage("second", () => heard.Add("second closed")));
        game.Run(.3f);
        game.Stage.Press(Key.Enter);
        game.Run(.5f);
        Assert.Equal((State.Opened, "second"), (dialog.state, dialog.messageText.text));
        // Enter closed the first message and Escape closes the second. Both keys count as having
        // read it, so the callback runs either way.
        game.Stage.Press(Key.Escape);
        game.Run(.3f);
        Assert.Equal(["second closed"], heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_message_whose_answer_opens_a_window_leaves_nothing_in_the_way(bool closesAnother)
    {
        MessageDialog dialog = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        SampleWidget before = SampleWidget.Make(game.Manager.transform, "before", heard),
            window = SampleWidget.Make(game.Manager.transform, "window", heard, animated: true);
        game.Stage.Step();
        before.Open();
        // The answer either closes the window that lay open beneath the dialog or opens a new
        // animated one. Both change the order of the windows while the dialog itself is still
        // closing.
        dialog.ShowMessage("somebody has come", () =>
        {
            if (closesAnother)
                before.Close();
            else
                window.Open();
        });
        game.Run(.3f);
        game.Click("ui/ID_OK");
        game.Run(.5f);
        // A closed dialog that still blocked the pointer would swallow the clicks meant for
        // whatever lies under it.
        Assert.False(dialog.Get<CanvasGroup>().blocksPointer);
        // With closesAnother this window was never opened, so Close must also do no harm to a
        // window that is already closed.
        window.Close();
        game.Run(.5f);
        Assert.Equal((false, false), (dialog.Get<CanvasGroup>().blocksPointer, window.Group.blocksPointer));
    }

    [Fact]
    public void A_question_without_an_answer_says_no()
    {
        // The three rounds answer in three ways: the yes button gives True, Escape and a click
        // beside the window both give False. The one dialog is used again each time, so every
        // round must leave it ready for the next.
        QuestionDialog dialog = game.Make<QuestionDialog>("Metagame/UI/Dialogs/QuestionDialog");
        Ask();
        game.Click("ui/ID_YES");
        game.Run(.3f);
        Ask();
        game.Stage.Press(Key.Escape);
        game.Run(.3f);
        Ask();
        // Together with the .3 s in Ask the question has stood for .7 s when the click beside it
        // comes, and the click then counts as a no.
        game.Run(.4f);
        game.Stage.Click(new(10, 10));
        game.Run(.3f);
        Assert.Equal(["True", "False", "False"], heard);

        // Shows the question and gives it time to open, so that the caller can answer at once.
        void Ask()
        {
            dialog.ShowQuestion("sure?", yes => heard.Add(yes.ToString()));
            game.Run(.3f);
        }
    }

    [Fact]
    public void Where_a_no_loses_something_only_its_button_says_it()
    {
        QuestionDialog dialog = game.Make<QuestionDialog>("Metagame/UI/Dialogs/QuestionDialog");
        dialog.ShowDecisionId("ui/ID_OK", yes => heard.Add(yes.ToString()));
        // As long as the ordinary question stands before its click beside it. The silence that
        // follows thus comes from the kind of question and not from a click that was too early.
        game.Run(.7f);
        game.Stage.Press(Key.Escape);
        game.Stage.Click(new(10, 10));
        game.Run(.3f);
        Assert.Empty(heard);
        game.Click("ui/ID_NO");
        game.Run(.3f);
        Assert.Equal(["False"], heard);
    }

    [Fact]
    public void The_first_answer_counts()
    {
        game.Make<QuestionDialog>("Metagame/UI/Dialogs/QuestionDialog")
            .ShowWarningId("settings/ID_SURRENDER_QUESTION", yes => heard.Add(yes.ToString()));
        game.Run(.3f);
        game.Click("ui/ID_YES");
        // There is no Run between the click and this key, so the dialog has had no time to close.
        // A second answer would add "False" to the list.
        game.Stage.Press(Key.Enter); // which would press the no
        game.Run(.3f);
        Assert.Equal(["True"], heard);
    }

    [Fact]
    public void A_name_that_is_taken_can_be_asked_for_again_from_the_answer()
    {
        InputDialog dialog = game.Make<InputDialog>("Metagame/UI/Dialogs/InputDialog");
        // "Ash" is already in the field, and typing goes on behind it: with "ford" the accepted
        // name is "Ashford".
        dialog.Show("name?", "Ash", (accepted, name) =>
        {
            heard.Add($"{accepted} {name}");
            // The second round brings its own callback. The later cancel must reach this one and
            // not the outer one, which would ask yet again.
            dialog.Show("taken", "", (again, other) => heard.Add($"{again} {other}"));
        });
        game.Run(.3f);
        game.Stage.Type("ford");
        game.Stage.Press(Key.Enter);
        game.Run(.5f);
        Assert.Equal(State.Opened, dialog.state);
        game.Stage.Type("Elm");
        // A cancel hands over an empty name whatever was typed, hence "False " with nothing behind
        // it and not "False Elm".
        game.Click("ui/ID_CANCEL");
        game.Run(.3f);
        Assert.Equal(["True Ashford", "False "], heard);
    }

    [Fact]
    public void Only_the_exact_word_confirms()
    {
        ConfirmationDialog dialog = game.Make<ConfirmationDialog>("Metagame/UI/Dialogs/ConfirmationDialog");
        dialog.SetConfirmWord("FORGET");
        dialog.Show("header", "message", confirmed => heard.Add(confirmed.ToString()));
        game.Run(.3f);
        game.Stage.Type("forget");
        // "forget" differs from the word only in its capitals, yet the button stays without
        // effect: the dialog is still open and nothing is heard.
        game.Click("ui/ID_CONFIRM");
        game.Run(.3f);
        Assert.Equal((State.Opened, false), (dialog.state, dialog.acceptButton.interactable));
        // The click puts the cursor into the field. Six times Backspace then removes the six
        // letters of "forget", because the field as a whole has to match the word.
        game.Stage.Click(WindowStage.Middle(dialog.inputField));
        for (int i = 0; i < 6; i++)
            game.Stage.Press(Key.Backspace);
        game.Stage.Type("FORGET");
        game.Click("ui/ID_CONFIRM");
        game.Run(.3f);
        Assert.Equal(["True"], heard);
    }

    [Fact]
    public void Whoever_takes_it_back_can_confirm_no_more()
    {
        ConfirmationDialog dialog = game.Make<ConfirmationDialog>("Metagame/UI/Dialogs/ConfirmationDialog");
        dialog.SetConfirmWord("FORGET");
        dialog.Show("header", "message", confirmed => heard.Add(confirmed.ToString()));
        game.Run(.3f);
        game.Stage.Type("FORGET");
        // The right word is in the field, so the confirm button is ready to be pressed. The cancel
        // comes first and must be the only answer, though the window is still closing when the
        // next click arrives.
        game.Click("ui/ID_CANCEL");
        game.Click("ui/ID_CONFIRM");
        game.Run(.3f);
        Assert.Equal(["False"], heard);
    }

    [Fact]
    public void What_is_done_in_a_moment_shows_no_wait_and_yet_nothing_can_be_touched()
    {
        WaitDialog dialog = game.Make<WaitDialog>("Metagame/UI/Dialogs/WaitDialog");
        MessageDialog beneath = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        beneath.ShowMessage("message", () => heard.Add("closed"));
        game.Run(.3f);
        dialog.Open();
        // After .1 s the wait box has no visible frame yet, but it already keeps the click from
        // the message beneath.
        game.Run(.1f);
        game.Click("ui/ID_OK");
        Assert.False(dialog.frame.active);
        dialog.Close();
        // No frame has run since Close: a wait box that never showed its frame is closed at once,
        // with no movement to wait for.
        Assert.Equal((State.Closed, 0), (dialog.state, heard.Count));
        dialog.Open();
        // Left open for .4 s, the box shows its frame, so the delay lies between .1 and .4 s.
        game.Run(.4f);
        Assert.True(dialog.frame.active);
    }

    [Fact]
    public void The_wait_window_closed_and_opened_in_one_call_comes_back()
    {
        WaitDialog dialog = game.Make<WaitDialog>("Metagame/UI/Dialogs/WaitDialog");
        dialog.OpenWith("text");
        game.Run(.3f);
        float turned = dialog.activeElement.localRotation;
        // The element turns in the negative direction. After .3 s it must have moved, but not by
        // more than 20.
        Assert.InRange(turned, -20, -2);
        // Nobody may dismiss a wait box by key. The Close and Open that follow come with no frame
        // between them, so Open has to win over a closing that has only just begun.
        game.Stage.Press(Key.Escape);
        dialog.Close();
        dialog.Open();
        Assert.True(dialog.isOpened);
        game.Run(.5f);
        // Open was called without a text, so the one from OpenWith must be gone.
        Assert.Equal((State.Opened, false), (dialog.state, dialog.additionalMessage.sceneObject.active));
        dialog.Close();
        game.Run(.3f);
        Assert.False(dialog.isOpened);
    }

    [Fact]
    public void Progress_opens_once_and_is_gone_at_once()
    {
        ProgressDialog dialog = game.Make<ProgressDialog>("Metagame/UI/Dialogs/ProgressDialog");
        dialog.Show("loading", "1 %", .01f);
        // The dialog is already opening when this second call comes. It only takes over the new
        // values, and the bar ends at .5.
        dialog.Show("loading", "50 %", .5f);
        game.Run(.3f);
        Assert.Equal((State.Opened, .5f), (dialog.state, dialog.progressBar.fillAmount));
        // Unlike the closing of the other dialogs this needs no frame, and a Show directly after
        // it must open the dialog again.
        dialog.MakeInvisible();
        Assert.Equal(State.Closed, dialog.state);
        dialog.Show("loading", "60 %", .6f);
        Assert.NotEqual(State.Closed, dialog.state);
    }

    [Fact]
    public void A_message_lies_above_a_shut_curtain_and_the_city_below_it()
    {
        // A touch area over the whole screen on the curtain layer, which would take every click if
        // the message lay beneath it.
        var curtain = new Viruzurive.Engine.Objects.SceneObject("curtain", game.Manager.transform, rectangle: true);
        curtain.rectangle.Stretch();
        curtain.Add<TouchArea>();
        curtain.Add<CanvasLayer>().kind = CanvasLayerKind.Curtain;
        // The city is made after the curtain under the same parent, so it is the kind of layer and
        // not the order of making that must put it below.
        SampleWidget city = SampleWidget.Make(game.Manager.transform, "city", heard, bornVisible: true);
        MessageDialog dialog = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        dialog.ShowMessage("failed", () => heard.Add("read"));
        game.Run(.3f);
        Assert.Equal("curtain", game.Stage.world.pointers.HitAt(new(640, 100)).target?.name);
        game.Click("ui/ID_OK");
        game.Run(.3f);
        Assert.Contains("read", heard);
        Assert.Equal(State.Opened, city.state);
    }
}
