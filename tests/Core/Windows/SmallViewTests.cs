/*
 * Tests the small parts of the interface one by one: buttons, indicators, badges, text effects,
 * hints and bars. Most of them are built on the canvas of a WindowStage, whose Run lets game time
 * pass, while some take effect at once and are read without it. Where a text effect is tested, the
 * opacities are read from the letters of the label's block.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Core.Windows.Indicators;
using Viruzurive.Core.Windows.Texts;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Engine.Stores;

namespace Viruzurive.Tests.Core.Windows;

public sealed class SmallViewTests : IDisposable
{
    private readonly WindowStage game = new();

    private Transform Canvas => game.Manager.transform;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_speed_up_button_stays_until_it_is_clicked_or_its_time_is_over()
    {
        SceneObject made = new("button", Canvas, rectangle: true);
        made.Add<CanvasGroup>();
        Label price = made.transform.AddText(TextStyles.PriceButton);
        SpeedUpButton button = made.Add(
            new SpeedUpButton
            {
                currency = "gold",
                currencyIcon = made.transform.AddIcon("gold"),
                priceLocalizer = price.Get<LocalizedText>(),
                priceText = price,
                visibleDuration = .3f,
            }
        );
        List<string> heard = [];
        RectTransform tower = Canvas.AddPlace("tower");
        game.Run(.03f);

        button.Show("tower", button.currencyIcon.sprite, 25, new(1, .5f), new(0, .5f), new(5, 0), tower, heard.Add, hide: true);
        Assert.Equal("25", price.text);
        // The button's left middle is laid on the tower's right middle and moved by 5. Both points
        // are turned into world coordinates, since the two rectangles measure from their own
        // origins.
        Assert.Equal(tower.ToWorld(new(tower.rect.Right + 5, 0)), made.transform.ToWorld(new(made.rectangle.rect.Left, 0)));
        // With hide set, .6 seconds outlast the visible duration of .3.
        game.Run(.6f);
        Assert.Equal(0, made.Get<CanvasGroup>().alpha);

        button.Show("arena", button.currencyIcon.sprite, 0, default, default, default, tower, heard.Add, hide: false);
        game.Run(.6f);
        // A price of 0 swaps the number for the text of a free action and takes the icon away.
        // Without hide the button is still there after the same .6 seconds.
        Assert.Equal(("default/ID_COMPLETE_ACTION_FREE", null), (price.Get<LocalizedText>().key, button.currencyIcon.sprite));
        button.SetTimeLeft(3);
        button.OnClick();
        // The callback gets the id given to the last Show. "tower" is missing because running out
        // of time is not a click.
        Assert.Equal(["arena"], heard);
        Assert.Equal(0, made.Get<CanvasGroup>().alpha);
    }

    [Fact]
    public void What_ends_the_game_is_read_over_everything_else_first()
    {
        game.Make<IMessageDialog>("Metagame/UI/Dialogs/MessageDialog").ShowMessageId("samples/ID_GUIDE_TEXT", null);
        IMultipleLoginIndicator indicator = game.Make<IMultipleLoginIndicator>("Metagame/UI/MultipleLoginIndicator");
        game.Run(.5f);
        // The indicator is opened twice over a dialog that is already there, and a single click on
        // OK must still be enough to ask for the end of the game.
        indicator.Open("samples/ID_WAIT");
        indicator.Open("samples/ID_NAME");
        game.Run(1);
        game.Stage.Click(game.Stage.FindFreeButton("ui/ID_OK")!.rectangle.worldMiddle);
        game.Run(.5f);
        Assert.True(game.Stage.world.isQuitAsked);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_marker_shows_what_is_worth_a_look(int value, bool seen)
    {
        Label amount = Canvas.AddBadge();
        // The marker sits on the parent of the label, so it hides the whole badge. The text is
        // written even then: at 0 it reads "0" on an inactive object.
        EventMarker marker = amount.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = amount });
        marker.SetEventsTotal(value);
        Assert.Equal((seen, value.ToString()), (marker.sceneObject.active, amount.text));
    }

    /// <summary>
    /// Each pair stands for the left and right side of a letter. Four equal letters make .375 of
    /// the width one and a half letters: the first is gone, the second has lost its left side, and
    /// the rest are untouched.
    /// </summary>
    [Theory]
    [InlineData(0, "## ## ## ##")]
    [InlineData(.375f, ".. .# ## ##")]
    [InlineData(1, ".. .. .. ..")]
    public void A_text_is_wiped_away_from_its_left(float amount, string seen)
    {
        Label label = Canvas.AddText(TextStyles.Body);
        label.text = "oooo";
        label.sceneObject.Add<HorizontalTextFade>().fadeAmount = amount;
        List<string> sides = [];
        foreach (ref readonly Letter letter in label.block.letters)
            sides.Add($"{(letter.LeftOpacity > 0 ? '#' : '.')}{(letter.RightOpacity > 0 ? '#' : '.')}");
        Assert.Equal(seen, string.Join(' ', sides));
    }

    [Fact]
    public void A_text_appears_letter_by_letter_and_fades_without_growing_brighter()
    {
        Label label = Canvas.AddText(TextStyles.Body);
        TextFadingEffect effect = label.sceneObject.Add(new TextFadingEffect { characterFadeInTime = .2f, timeBetweenCharacters = .1f });
        effect.SetText("a bc");
        Assert.Equal([0, 0, 0], Opacities());
        game.Run(.15f);
        // After .15 seconds the first letter is three quarters through its .2, at about 191 of
        // 255. The second has had .05 at most, so it is at 64 or less, and the third has not
        // begun.
        Assert.True(Opacities() is [> 100, < 100, 0]);
        bool told = false;
        effect.AnimateHide(.2f, () => told = true);
        // Taken while letters are still appearing: hiding has to stop their fade-in, or the later
        // ones would go on growing brighter.
        byte[] before = Opacities();
        game.Run(.1f);
        Assert.All(Opacities().Zip(before), pair => Assert.True(pair.First <= pair.Second));
        game.Run(.3f);
        Assert.Equal((true, 0), (told, Opacities().Max(opacity => opacity)));

        byte[] Opacities()
        {
            List<byte> found = [];
            foreach (ref readonly Letter letter in label.block.letters)
                if (!letter.IsSpace)
                    found.Add(letter.Opacity);
            return [.. found];
        }
    }

    [Fact]
    public void Views_follow_the_text_they_were_given_last()
    {
        SimpleChangeableString first = new("one"),
            second = new("two");
        UITextChangeableStringView view = Canvas.AddText(TextStyles.Body).sceneObject.Add<UITextChangeableStringView>();
        view.text = first;
        // Giving the view another text has to end its listening to the first, or "not seen" could
        // show up.
        view.text = second;
        first.value = "not seen";
        second.value = "three";
        Assert.Equal("three", view.Get<Label>().text);
        view.sceneObject.DestroyNow();
        // The change comes after the view is destroyed. The test passes if nothing throws here.
        second.value = "nobody listens";
    }

    [Fact]
    public void A_hint_is_never_told_twice_in_a_row()
    {
        using FreshFolder folder = new();
        using PreferenceStore preferences = new(folder.path);
        RandomGenerator random = new(1);
        string last = "";
        for (int i = 0; i < 30; i++)
        {
            // A new provider is made each time, so only the preferences can carry the last hint
            // over to the next one.
            string hint = new RandomHintsProvider(3, preferences, random).currentHintId;
            Assert.NotEqual(last, hint);
            last = hint;
        }
        // With one hint there is no other to choose, so a repeat is allowed.
        Assert.Equal("hints/ID_HINT_1", new RandomHintsProvider(1, preferences, random).currentHintId);
    }

    [Theory]
    [InlineData(-.5f, 0)]
    [InlineData(.25f, 10)]
    [InlineData(1.5f, 40)]
    public void A_bar_in_the_world_is_as_wide_as_its_share(float share, float width)
    {
        SceneObject made = new("bar");
        SpriteRenderer sprite = made.Add(new SpriteRenderer { size = new(40, 5) });
        // The sprite's size before the progress is set counts as the full width, so a quarter of
        // 40 is 10. Shares outside 0 to 1 are clamped, and the height is left alone.
        made.Add<SpriteSlicedProgressBar>().progress = share;
        Assert.Equal(new Vector2(width, 5), sprite.size);
    }
}
