/*
 * Builds the windows for rating with stars and for writing a review, entirely in code. Each Build
 * lays out the widgets from top to bottom, hands them to a view added to the window's top object,
 * and then connects the buttons to that view. The views start hidden and are opened later by their
 * controllers. The star row is a component of its own, which turns taps and swipes into a number
 * of stars.
 */
namespace Viruzurive.PlayerView.Rating;

internal sealed class RateMeTemplate : ViewTemplate<RateMeView>
{
    private const float StarSize = 66,
        Gap = 10;

    public override string path => RateMeComponentsLocator.RatingPath;

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("RateMeDialog", parent, 520);
        window.AddTitle("rateme/ID_RATEME_TITLE");
        Label question = window.content.AddText(TextStyles.Message, "rateme/ID_RATEME_ABOUT", new(.5f), wraps: true);
        RateMeStarsLayout stars = AddStars(window.content);
        // RateMeView needs this label twice: its LocalizedText takes the amount as the REWARD
        // parameter, and the pictures among its letters are the places from which the gold flies.
        Label reward = window.content.AddText(TextStyles.Label, "rateme/ID_RATEME_REWARD", new(.5f), name: "Reward");
        Button rate = window.AddButtons().transform.AddButton(ButtonKind.Main, "rateme/ID_RATEME_RATE");
        RateMeView view = window.top.Add(
            new RateMeView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                starsLayout = stars,
                rateMeLabel = reward,
                rateMeLocalization = reward.Get<LocalizedText>(),
                rateButton = rate,
                question = question.sceneObject,
            }
        );
        // Connected last, since the handlers belong to the view and the view can't be made before
        // its widgets exist.
        rate.clicked = view.RateButtonClicked;
        window.AddClose(view.Close);
        return window.top;
    }

    private static RateMeStarsLayout AddStars(Transform parent)
    {
        Row row = parent.AddRow(Gap, "Stars");
        row.rectangle.sizeDelta = new(100, StarSize);
        row.sceneObject.Add<TouchArea>();
        // The order from left to right matters. Fill(3) turns on indexes 0 to 2, and Select counts
        // down from the last star until it meets one whose left edge isn't to the right of the
        // pointer.
        Image[] full = new Image[RateMeModel.MostStars];
        for (int i = 0; i < full.Length; i++)
        {
            Image empty = row.transform.AddPicture("mark/star/great/off", name: $"Star{i + 1}");
            // The full star is a child stretched over its empty one, so hiding it uncovers the
            // empty star while the row keeps its layout.
            full[i] = empty.transform.AddPicture("mark/star/great", name: "Full");
            full[i].rectangle.Stretch();
        }
        return row.sceneObject.Add(new RateMeStarsLayout { stars = full });
    }
}

internal sealed class RateMeReviewTemplate : ViewTemplate<RateMeReviewView>
{
    private const int Lines = 7;

    public override string path => RateMeComponentsLocator.ReviewPath;

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("RateMeReviewDialog", parent, 600);
        window.AddSign("edit");
        // Has no text key of its own, unlike the other labels here. The view receives its
        // LocalizedText instead.
        Label message = window.content.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "Message");
        TextField field = window.content.AddTextField(lines: Lines, hintKey: "rateme/ID_RATEME_PLACEHOLDER");
        Label left = window.content.AddText(TextStyles.Quiet, "rateme/ID_RATEME_SYMBOLS_LEFT", new(1, .5f), name: "Left");
        window.content.AddText(TextStyles.Label, "rateme/ID_RATEME_ANSWER_PAYS", new(.5f), wraps: true);
        Button send = window.AddButtons().transform.AddButton(ButtonKind.Main, "rateme/ID_RATEME_SEND");
        RateMeReviewView view = window.top.Add(
            new RateMeReviewView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                messageLocalizer = message.Get<LocalizedText>(),
                inputField = field,
                symbolsLeftParam = left.Get<LocalizedText>(),
                sendButton = send,
            }
        );
        send.clicked = view.SendButtonClicked;
        window.AddClose(view.Close);
        return window.top;
    }
}
