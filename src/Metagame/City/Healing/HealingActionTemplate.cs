/*
 * Builds the scene objects of the window for wounded heroes and wires them to a HealingActionView.
 * Build makes the list, the texts and the two buttons first, because the view takes them as
 * required properties, and connects the clicks that call the view only once it exists. The view
 * also receives two functions: AddPanel, which makes the card of one hero when the view runs out
 * of cards, and fitTo, which sets the height of the list through HeightFor.
 */
using Viruzurive.Core.Windows.Elements;

namespace Viruzurive.Metagame.City.Healing;

internal sealed class HealingActionTemplate : ViewTemplate<HealingActionView>
{
    private const float Portrait = 104,
        Card = 132,
        CardHeight = 160,
        Hat = 8,
        Gap = 10,
        Width = 686,
        Around = 24;
    private const int Columns = 4,
        MostRows = 3;

    public override string path => "Metagame/UI/Widgets/HealActionWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("HealActionWidget", parent, Width);
        window.AddTitle("default/ID_HEALING_TITLE");
        // The list starts one row high, as HeightFor(0) gives; the view sets the real height
        // through fitTo when it opens.
        CustomScrollRect list = window.content.AddCardList(new(Card, CardHeight), Gap).Taking(height: HeightFor(0));
        Label nobody = list.transform.AddText(TextStyles.Message, "default/ID_NOBODY_WOUNDED", new(.5f), wraps: true);
        nobody.rectangle.Stretch(60, 20, 60, 20);
        Label amount = window.content.AddText(TextStyles.Body, "default/ID_HEAL_AMOUNT", new(.5f), wraps: true);

        // The view switches off the parent of this button when nobody is wounded, so anything else
        // put into the same row would vanish with it.
        Button all = window.AddButtons().transform.AddButton(ButtonKind.Price, "default/ID_HEAL_ALL", name: "HealAll");

        Button hurry = window.top.transform.AddButton(ButtonKind.Price, "default/ID_COMPLETE_ACTION_FREE", name: "SpeedUp");
        Image coin = hurry.transform.AddIcon("gold", "/small");
        coin.transform.SetAsFirstSibling();
        // No hero is chosen until a portrait is clicked, so the button starts transparent and lets
        // the pointer through.
        hurry.sceneObject.Add(
            new CanvasGroup
            {
                alpha = 0,
                interactable = false,
                blocksPointer = false,
            }
        );
        SpeedUpButton speedUp = hurry.sceneObject.Add(
            new SpeedUpButton
            {
                currency = "gold",
                currencyIcon = coin,
                priceLocalizer = hurry.Label().Get<LocalizedText>(),
                priceText = hurry.Label(),
            }
        );
        hurry.clicked = speedUp.OnClick;

        HealingActionView view = window.top.Add(
            new HealingActionView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                avatarsList = list,
                noDamagedHeroesLabel = nobody,
                restoreAmount = amount.Get<LocalizedText>(),
                speedUpButton = speedUp,
                healAllButton = all,
                avatarPrefab = AddPanel,
                fitTo = heroes => list.Get<LayoutItem>().height = HeightFor(heroes),
            }
        );
        all.clicked = view.HealAllClicked;
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Rounds the heroes up to full rows of 4 and keeps between 1 and 3 rows of 160 + 10 each. No
    /// heroes give 24 + 170 = 194, 5 heroes give 2 rows and 364, and 13 or more stay at 534, where
    /// the list has to scroll.
    /// </summary>
    private static float HeightFor(int heroes) => Around + Math.Clamp((heroes + Columns - 1) / Columns, 1, MostRows) * (CardHeight + Gap);

    private static DamagedHeroPanel AddPanel(Transform parent)
    {
        RectTransform place = parent.AddPlace("Hero", Card, CardHeight);
        Image frame = place.AddPicture("portrait/ours/big", name: "Frame");
        frame.rectangle.Pin(new(.5f, 1), new(0, -Hat), new(Portrait));
        // The frame is the image of the button added below, so it has to catch the pointer.
        frame.blocksPointer = true;
        Image avatar = frame.transform.AddPlace("Avatar").sceneObject.Add(new Image { keepsSize = true });
        avatar.rectangle.Stretch();
        Image curtain = frame.transform.AddPicture("hud/spell/dim/large", name: "Health");
        // The curtain is 104 - 12 = 92 wide and centred, which leaves a border of 6 on each side
        // of the frame uncovered.
        curtain.rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait - 12));
        (curtain.alpha, curtain.fillOrigin) = (.55f, FillOrigin.Top);
        Label time = place.AddNameSlip(name: "Time"); // the price takes its place
        // The label lies inside its slip, so the slip is pinned and the label moves with it.
        time.transform.parent!.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 9), new(60, 28));
        DamagedHeroPanel panel = place.sceneObject.Add(
            new DamagedHeroPanel
            {
                heroAvatar = avatar,
                healthCurtain = curtain,
                healthRestoreView = time.sceneObject.Add(new TextTimerView { format = TextTimerView.Format.Colon3 }),
            }
        );
        // The button comes last because its click needs the finished panel, which passes itself on
        // to the view.
        frame.sceneObject.Add(new Button { image = frame, clicked = panel.Click });
        return panel;
    }
}
