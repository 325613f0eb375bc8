/*
 * Shows the question for a rating, the thanks after it and the form for a written review. The
 * first two run in the game and share Select, which clicks a star; the review needs no game and
 * fills its view directly.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Rating;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The question whether the player likes the game, with the pointer drawn over four stars.</summary>
public sealed class RatingPage : GamePage
{
    public override string name => "rating";

    protected override void Play(Stage stage)
    {
        services.Require<IRateMeController>().ForceShow();
        stage.Run(.6f);
        Select(stage, 4);
    }

    /// <summary>
    /// Stars count from 1, so 4 clicks the element at index 3.
    /// </summary>
    internal static void Select(Stage stage, int stars)
    {
        // The stars belong to the class RateMeView and not to its interface, so another view ends
        // in an exception.
        RateMeStarsLayout layout = services.Require<IRateMeView>() is RateMeView view
            ? view.starsLayout
            : throw new InvalidOperationException("There are no stars.");
        // Clicks the middle of the star's parent, not of the star itself.
        stage.Click(layout.stars[stars - 1].transform.parent!.sceneObject.rectangle.worldMiddle);
        stage.Run(.1f);
    }
}

/// <summary>The thanks for a rating, while the gold flies to its counter.</summary>
public sealed class RatingThanksPage : GamePage
{
    public override string name => "rating-thanks";

    protected override void Play(Stage stage)
    {
        services.Require<IRateMeController>().ForceShow();
        stage.Run(.6f);
        RatingPage.Select(stage, 5);
        stage.Click("rateme/ID_RATEME_RATE");
        stage.Run(1.6f);
    }
}

public sealed class ReviewPage : WindowPage
{
    public override string name => "rating-review";

    protected override void Open(Stage stage, Transform canvas)
    {
        IRateMeReviewView view = canvas.MakeView<IRateMeReviewView>("Metagame/UI/Dialogs/RateMeReviewDialog");
        view.SetMessage("rateme/ID_RATEME_3STARS_MESSAGE");
        // Limit and remaining symbols are equal, as for an empty review, and the send button is
        // off to match.
        view.SetCharactersLimit(1000);
        view.SetLeftSymbols(1000);
        view.SetSendButtonActive(false);
        view.Open();
    }
}
