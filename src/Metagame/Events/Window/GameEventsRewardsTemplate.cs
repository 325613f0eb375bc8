namespace Viruzurive.Metagame.Events.Window;

internal sealed class GameEventsRewardsTemplate : ViewTemplate<GameEventRewardsListView>
{
    private const float CardWidth = 138, CardHeight = 212, Gap = 10, Inner = 10;

    public override string path => "Metagame/UI/Dialogs/GameEventsRewardsView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("GameEventsRewardsView", parent, CardBoard.LeastWidth);
        window.AddTitle("game_events/ID_REWARDS");
        CustomScrollRect strip = window.content.AddStrip(Gap, "Stages").Taking(height: CardHeight + 8);
        GameEventRewardsListView view = window.top.Add(new GameEventRewardsListView
        {
            bornVisible = false, fadeBackground = true, closeOnBackground = true, animatedPart = window.animatedPart, stageItemTemplate = AddStage,
            board = window.top.Add(new CardBoard { strip = strip, frame = window.animatedPart.sceneObject.rectangle }),
        });
        window.AddClose(view.Close);
        return window.top;
    }

    private static GameEventProgressStageItem AddStage(Transform strip)
    {
        GameEventProgressStageItem? item = null;
        Image image = strip.AddSurface("window/panel", "Stage");
        image.rectangle.sizeDelta = new(CardWidth, CardHeight);
        Button card = image.sceneObject.Add(new Button { image = image, clicked = () => item!.Clicked() });
        card.ShowChosen(false);
        Image ready = image.transform.AddPicture("window/panel/chosen", name: "Ready");
        ready.rectangle.Stretch();
        Image glow = ready.transform.AddPicture("mark/glow", name: "Glow");
        glow.rectangle.Pin(new(.5f, 1), new(0, 4), new(CardWidth));
        Image icon = image.transform.AddPlace("Icon").sceneObject.Add<Image>();
        icon.rectangle.Pin(new(.5f, 1), new(0, -18), new(92));
        Label amount = image.transform.AddText(TextStyles.RowTitle with { Size = 20 }, align: new(.5f), name: "Amount");
        amount.rectangle.Pin(new(.5f, 1), new(0, -114), new(CardWidth - 2 * Inner, 28));
        Label progress = image.transform.AddText(TextStyles.Body, align: new(.5f), name: "Progress");
        progress.rectangle.Pin(new(.5f, 0), new(0, 22), new(CardWidth - 2 * Inner, 24));
        Label take = image.transform.AddText(TextStyles.MainButton with { Size = 17 }, "ui/ID_TAKE", new(.5f), name: "Take");
        Image plate = image.transform.AddPicture("button/main", CardWidth - 2 * Inner, 42, "Claim");
        plate.rectangle.Pin(new(.5f, 0), new(0, 12), new(CardWidth - 2 * Inner, 42));
        take.transform.SetParent(plate.transform);
        take.rectangle.Stretch(6, 6, 6, 2);
        Image received = image.transform.AddIcon("tick", name: "Received"), locked = image.transform.AddIcon("lock", name: "Locked");
        foreach (Image sign in (Image[])[received, locked]) sign.rectangle.Pin(new(.5f, 0), new(0, 18), new(34));
        item = image.sceneObject.Add(new GameEventProgressStageItem
        {
            icon = icon, amount = amount, progressLabel = progress, claimRibbon = plate.sceneObject, receivedRibbon = received.sceneObject, lockIcon = locked.sceneObject, claimedCurtain = ready.sceneObject,
        });
        return item;
    }
}
