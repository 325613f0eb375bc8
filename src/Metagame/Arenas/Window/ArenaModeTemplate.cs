using Viruzurive.Metagame.Arenas.Hall;

namespace Viruzurive.Metagame.Arenas.Window;

/// <summary>
/// Builds the window of an event: its description above, the prize for each wave in the middle, and the button for entering below.
/// </summary>
internal sealed class ArenaModeTemplate : ViewTemplate<ArenaModeView>
{
    private const float Wide = 860,
        PictureWidth = 262,
        PictureHeight = 200,
        PrizeWidth = 88,
        PrizeHeight = 164;

    public override string path => "Metagame/UI/Dialogs/ArenaModeDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ArenaModeDialog", parent, Wide);
        Label header = window.AddTitle();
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
        Label marker = records.transform.AddBadge("Marker");
        marker.text = "!";

        CustomScrollRect strip = window.content.AddStrip(6, "Waves").Taking(height: PrizeHeight);
        Label waiting = window.content.AddText(TextStyles.Body, "arena/ID_PRIZES_AT_END", new(.5f), wraps: true, name: "Waiting");
        Row buttons = window.AddButtons();
        Button enter = buttons.transform.AddButton(ButtonKind.Main, "arena/ID_ENTER", name: "Enter"),
            goOn = buttons.transform.AddButton(ButtonKind.Main, "arena/ID_CONTINUE", name: "Go on");
        Image icon = enter.transform.AddIcon("gold", "/small");
        Label price = enter.transform.AddText(TextStyles.MainButton, align: new(.5f), name: "Price");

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
                addRewards = clicked => AddWave(strip.content, clicked),
                scroll = strip,
                prizesNote = waiting.Get<LocalizedText>(),
                recordsMarker = marker.transform.parent!.sceneObject,
            }
        );
        enter.clicked = goOn.clicked = view.StartButtonClick;
        (records.clicked, info.clicked) = (view.RecordsButtonClicked, view.InfoButtonClick);
        window.AddClose(view.Close);
        return window.top;
    }

    private static ArenaModeRewardsPanel AddWave(Transform strip, Action clicked)
    {
        RectTransform place = strip.AddPlace("Wave", PrizeWidth, PrizeHeight);
        Image panel = place.AddSurface("window/panel", "Panel");
        panel.rectangle.Stretch();
        panel.sceneObject.AddClicking(new Button { image = panel, clicked = clicked });
        Image next = place.AddPicture("window/panel/chosen", name: "Next");
        next.rectangle.Stretch();
        RectTransform inside = place.AddPlace("Inside").Stretch();
        CanvasGroup normal = inside.sceneObject.Add(new CanvasGroup());
        Label number = inside.AddText(TextStyles.Heading with { Size = 19 }, align: new(.5f), name: "Number");
        number.rectangle.Pin(new(.5f, 1), new(0, -8), new(PrizeWidth - 10, 26));
        Column prizes = inside.AddColumn(4, "Prizes");
        prizes.alignment = new(.5f);
        prizes.sceneObject.rectangle.Stretch(6, 8, 6, 36);
        Image tick = place.AddIcon("tick", name: "Done");
        tick.rectangle.Pin(new(1, 1), new(4, 4), tick.rectangle.sizeDelta);
        return place.sceneObject.Add(
            new ArenaModeRewardsPanel
            {
                waveNumber = number,
                rewards = prizes.sceneObject.Add(new RewardView { rewardItems = [AddPrize(prizes.transform), AddPrize(prizes.transform)] }),
                doneRibbon = tick.sceneObject,
                nextLayout = next.sceneObject,
                normalLayout = normal,
            }
        );
    }

    private static RewardItem AddPrize(Transform column)
    {
        RectTransform place = column.AddPlace("Prize", PrizeWidth - 12, 58);
        place.sceneObject.Add(new LayoutItem { height = 58 });
        Image icon = place.AddPlace("Icon").sceneObject.Add<Image>();
        icon.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(40));
        Label amount = place.AddText(TextStyles.Label with { Size = 14.5f }, align: new(.5f), name: "Amount");
        amount.rectangle.Pin(new(.5f, 0), Vector2.Zero, new(PrizeWidth - 12, 18));
        return place.sceneObject.Add(
            new RewardItem
            {
                icon = icon,
                amount = amount,
                showAmountOfOne = false,
                tooltipAlign = new(.5f, 1),
                tooltipPivot = new(.5f, 0),
            }
        );
    }
}
