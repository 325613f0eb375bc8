/*
 * Builds the event window from top to bottom and then hands its parts to an ArenaModeView, which
 * fills and switches them later. Build creates the parts for all states at once, such as both ways
 * to enter and the note for a closed event. The clicks are connected last, because their handlers
 * belong to the view, which needs the finished parts.
 */
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Arenas.Window;

/// <summary>
/// Builds the window of an event: its description above, the prize for each wave in the middle, and the button for entering below.
/// </summary>
internal sealed class ArenaModeTemplate : ViewTemplate<ArenaModeView>
{
    private const float Wide = 860,
        PictureWidth = 262,
        PictureHeight = 200;

    public override string path => "Metagame/UI/Dialogs/ArenaModeDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ArenaModeDialog", parent, Wide);
        Label header = window.AddTitle();
        // The row, the picture and the column of words share one height, so a long description
        // does not push the prizes down.
        Row about = window.content.AddRow(20, "About").Taking(height: PictureHeight);
        Image picture = about
            .transform.AddPlace("Picture", PictureWidth, PictureHeight)
            .sceneObject.Add<Image>()
            .Taking(PictureWidth, PictureHeight);
        Column words = about.transform.AddColumn(16, "Words").Taking(height: PictureHeight, share: 1);
        words.alignment = new(0, .5f);
        Label description = words.transform.AddText(TextStyles.Message, wraps: true);
        Row small = words.transform.AddRow(10, "More").Taking(height: 46);
        small.alignment = new(0, .5f);
        Button records = small.transform.AddIconButton("button/round", "cup", name: "Records"),
            info = small.transform.AddIconButton("button/round", "question", name: "Info");
        // The label lies inside the badge. The view is therefore given the label's parent as
        // recordsMarker, so that the badge is switched as a whole and not just its "!".
        Label marker = records.transform.AddBadge("Marker", quiet: true);
        marker.text = "!";

        PrizeStrip prizes = window.content.AddPrizeStrip();
        Label waiting = window.content.AddText(TextStyles.Body, "arena/ID_PRIZES_AT_END", new(.5f), wraps: true, name: "Waiting");
        Row buttons = window.AddButtons();
        // Both buttons and the closed note lie in the same row, and the view gets the scene object
        // of each, so it can switch them separately by the event's status.
        Button enter = buttons.transform.AddButton(ButtonKind.Main, "arena/ID_ENTER", name: "Enter"),
            goOn = buttons.transform.AddButton(ButtonKind.Main, "arena/ID_CONTINUE", name: "Go on");
        goOn.isDefault = false; // the window also comes by itself, and whoever presses Enter to be rid of it wants no fight
        Label closed = buttons.transform.AddText(TextStyles.Body, "arena/ID_EVENT_CLOSED", new(.5f), name: "Closed");
        // Icon and price are children of the button, so they vanish with it. EntrancePrice gets
        // both, together with the text for a free entrance.
        Image icon = enter.transform.AddIcon("gold", "/small");
        Label price = enter.transform.AddText(TextStyles.MainButton, align: new(.5f), name: "Price");

        // The view starts out invisible; the controller fills it with the event's data before it
        // calls Open.
        ArenaModeView view = window.top.Add(
            new ArenaModeView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                header = header,
                picture = picture,
                description = description,
                priceButton = enter.sceneObject,
                price = enter.sceneObject.Add(
                    new EntrancePrice
                    {
                        icon = icon,
                        amount = price,
                        button = enter,
                        freeId = "arena/ID_ENTER_FREE",
                    }
                ),
                toBattleButton = goOn.sceneObject,
                closedNote = closed.sceneObject,
                prizes = prizes,
                prizesWaitNote = waiting.sceneObject,
                recordsMarker = marker.transform.parent!.sceneObject,
            }
        );
        prizes.clicked = view.RewardClick;
        // Both buttons do the same, because the view need not know whether payment is due:
        // ArenaModeModel.TryStartEvent finds that out from the event.
        enter.clicked = goOn.clicked = view.StartButtonClick;
        (records.clicked, info.clicked) = (view.RecordsButtonClicked, view.InfoButtonClick);
        window.AddClose(view.Close);
        // The top object carries the view, so the caller gets window and view in one.
        return window.top;
    }
}
