/*
 * Builds the rewards window in code: a titled window with a strip of cards, the view laid on its
 * top object, and a close button bound to that view. The view gets AddStage as its item template
 * and calls for a card with it whenever it needs one, so nothing is put in the strip here.
 */
namespace Viruzurive.Metagame.Events.Window;

internal sealed class GameEventsRewardsTemplate : ViewTemplate<GameEventRewardsListView>
{
    private const float CardWidth = 138,
        CardHeight = 212,
        Gap = 10;

    public override string path => "Metagame/UI/Dialogs/GameEventsRewardsView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("GameEventsRewardsView", parent, CardBoard.LeastWidth);
        window.AddTitle("game_events/ID_REWARDS");
        CustomScrollRect strip = window.AddCards(Gap, "Stages").Taking(height: CardHeight + 8);
        GameEventRewardsListView view = window.top.Add(
            new GameEventRewardsListView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                strip = strip,
                stageItemTemplate = AddStage,
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    private static GameEventProgressStageItem AddStage(Transform strip)
    {
        // The card wants its click handler before the item exists, and the item wants the card.
        // The lambda therefore captures the variable and reads it only on a click, after it has
        // been assigned below.
        GameEventProgressStageItem? item = null;
        RewardCard card = strip.AddRewardCard(CardWidth, CardHeight, 92, () => item!.Clicked(), "Stage");
        Label progress = card.transform.AddText(TextStyles.Body, align: new(.5f), name: "Progress");
        progress.rectangle.Pin(new(.5f, 0), new(0, 22), new(CardWidth - 20, 24));
        item = card.sceneObject.Add(new GameEventProgressStageItem { card = card, progressLabel = progress });
        return item;
    }
}
