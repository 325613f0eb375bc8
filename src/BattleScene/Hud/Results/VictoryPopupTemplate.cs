/*
 * Builds the whole object tree of the result popup in code and hands the finished pieces to one
 * UiVictoryPopup. Build makes the shade, both signs of the outcome, the row for heroes, the reward
 * slots and the notes, and adds the component last, because it needs references to them. The
 * reward slots are made at once, whereas heroes come later through AddHero, which the popup gets
 * as its icon template. A reward slot has two faces, a plain one and a chest, and the WonChest on
 * the slot switches between them.
 */
using Viruzurive.BattleScene.Banners;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Hud.Results;

/// <summary>The sign of the outcome, the heroes below it, and the rewards below them.</summary>
public static class VictoryPopupTemplate
{
    /// <summary>
    /// The step counts from the start of one hero to the start of the next, so the gap of the row
    /// is 150 - 104 = 46.
    /// </summary>
    private const float HeadSize = 104,
        HeadStep = 150;
    /// <summary>
    /// The slots are built in advance, whatever was won, and RewardView gets just these five.
    /// </summary>
    private const int Rewards = 5;
    private const float DuskScale = 2.2f,
        ChestSize = 96;

    public static UiVictoryPopup Build(Transform parent)
    {
        RectTransform top = parent.AddPlace("VictoryPopup").Stretch();
        top.sceneObject.Add<CanvasGroup>();
        Image shade = top.AddSurface("solid", "Shade");
        shade.rectangle.Stretch();
        shade.color = new(.1f, .06f, .12f, UiVictoryPopup.Dark);
        Image dusk = top.AddPicture("hud/dusk", name: "Dusk");
        // The new size is worked out from the size that the picture has before Pin, so this must
        // run only once for the picture.
        dusk.rectangle.Pin(new(.5f, 0), Vector2.Zero, dusk.rectangle.sizeDelta * DuskScale);
        SceneObject victory = AddSign(top, "victory", "ui/ID_VICTORY"),
            defeat = AddSign(top, "defeat", "ui/ID_DEFEAT");
        Row heroes = top.AddRow(HeadStep - HeadSize, "Heroes");
        heroes.rectangle.Pin(new(.5f), new(0, -118), new(600, HeadSize));
        // Both layers start empty and are handed to the popup. They are made after the hero row
        // and so follow it among the children of the popup.
        RectTransform icons = top.AddPlace("Icons").Stretch(),
            labels = top.AddPlace("Labels").Stretch();
        Row row = top.AddRow(14, "Rewards");
        row.rectangle.Pin(new(.5f), new(0, -242), new(700, 62));
        RewardItem[] items = [.. Enumerable.Range(0, Rewards).Select(_ => AddReward(row.transform))];
        Image twice = top.AddPicture("mark/sale", name: "Twice");
        twice.rectangle.Pin(new(.5f), new(250, -40), twice.rectangle.sizeDelta);
        twice.transform.AddText(TextStyles.OnPicture, align: new(.5f)).text = "x2";
        // The label fills the picture, so that its centred text stands in the middle of it.
        twice.sceneObject.FindAll<Label>(inactiveToo: true).First().rectangle.Stretch();
        RectTransform notes = top.AddPlace("Notes").Stretch();
        Label limit = notes.AddText(TextStyles.OnPicture, align: new(.5f));
        limit.rectangle.Pin(new(.5f), new(0, -301), new(900, 26));
        limit.sceneObject.active = false;
        // What AddNameSlip returns lies one level below the object that has to be placed, hence
        // the step up to the parent.
        RectTransform hint = notes.AddNameSlip("ui/ID_TAP_TO_CONTINUE", "Hint").transform.parent!.sceneObject.rectangle;
        hint.Pin(new(.5f, 0), new(0, 16), hint.sizeDelta);
        // The button below needs the popup, which exists only at the end of the method. The lambda
        // captures the variable and not its value, so a click finds what the return statement has
        // put there.
        UiVictoryPopup? popup = null;
        Button tip = top.AddButton(ButtonKind.Second, "ui/ID_LEVEL_TIP", () => popup!.ShowLevelVictoryTip());
        tip.rectangle.Pin(new(1, 0), new(-24, 24), new(200, 48));
        top.sceneObject.Add(new Animator { clips = BannerClips.Fade });
        return popup = top.sceneObject.Add(
            new UiVictoryPopup
            {
                shade = shade,
                dusk = dusk.sceneObject,
                mouth = top.AddPlace("Mouth").Pin(new(.5f), Vector2.Zero, new(2)),
                notes = notes.sceneObject.Add<CanvasGroup>(),
                victory = victory,
                defeat = defeat,
                iconsRoot = heroes.sceneObject,
                iconTemplate = AddHero,
                iconsTopLayer = icons,
                experienceLabelsTopLayer = labels,
                rewards = row.sceneObject.Add(new RewardView { rewardItems = items }),
                x2Image = twice.sceneObject,
                victoryTipButton = tip,
                limitNote = limit,
            }
        );
    }

    /// <summary>
    /// The picture's name serves twice, as the name of the object and as the end of the resource
    /// path. Both signs lie in the same place, so the popup has to choose which one is seen.
    /// </summary>
    private static SceneObject AddSign(Transform parent, string picture, string key)
    {
        RectTransform place = parent.AddPlace(picture).Pin(new(.5f), new(0, 150), new(560, 330));
        place.sceneObject.Add<Image>();
        place.sceneObject.Add<LentPicture>().Show("Metagame/Sprites/UI/banners/" + picture);
        place.AddText(HudStyles.Result, key, new(.5f)).rectangle.Pin(new(0, 1), new(110, -236), new(340, 62));
        return place.sceneObject;
    }

    /// <summary>
    /// Makes a new hero under the given parent with each call. The lambda returns the scene object,
    /// and the avatar that was put on it is then fetched from there.
    /// </summary>
    private static VictoryHeroAvatar AddHero(Transform parent) =>
        Assembly
            .Run(() =>
            {
                RectTransform place = parent.AddPlace("Hero", HeadSize, HeadSize);
                place.sceneObject.Add<CanvasGroup>();
                // The three images lie on each other at the same size. Their order counts, because
                // they are picked by index below.
                foreach (
                    Image part in (Image[])
                        [
                            place.AddPicture("portrait/ours/big"),
                            place.AddPicture("portrait/ground", name: "Ground"),
                            place.AddPlace("Icon").sceneObject.Add<Image>(),
                        ]
                )
                    part.rectangle.Pin(new(.5f), Vector2.Zero, new(HeadSize));
                // Index 0 is the portrait's frame, 1 the ground and 2 the icon. Another image made
                // before these would shift the indices and give the avatar the wrong parts.
                Image[] parts = [.. place.sceneObject.FindAll<Image>(inactiveToo: true)];
                Label label = place.AddText(HudStyles.Experience, align: new(.5f));
                label.rectangle.Pin(new(.5f, 0), new(0, -24), new(130, 34));
                place.sceneObject.Add(
                    new VictoryHeroAvatar
                    {
                        background = parts[1],
                        icon = parts[2],
                        experienceLabel = label,
                    }
                );
                return place.sceneObject;
            })
            .Get<VictoryHeroAvatar>();

    /// <summary>
    /// Adds the chest beside the plain face. WonChest sits on the slot that holds both, so
    /// switching off either face doesn't switch off the component itself.
    /// </summary>
    private static void AddChest(RectTransform place, SceneObject plain)
    {
        // The chest is larger than its slot on purpose of layout only: with 96 against a height of
        // 58, raised by 12, it stands out 31 above and 7 below.
        RectTransform top = place.AddPlace("Chest").Pin(new(.5f), new(0, 12), new(ChestSize));
        Image glow = top.AddPicture("mark/glow", name: "Glow");
        glow.rectangle.Pin(new(.5f), Vector2.Zero, new(ChestSize * 1.7f));
        Image picture = top.AddPlace("Picture")
            .Pin(new(.5f), Vector2.Zero, new(ChestSize))
            .sceneObject.Add(new Image { blocksPointer = true });
        Label amount = top.AddBadge();
        SceneObject hint = top.AddNameSlip("lootboxes/ID_OPEN", "Open").transform.parent!.sceneObject;
        hint.rectangle.Pin(new(.5f, 0), new(0, -4), hint.rectangle.sizeDelta);
        WonChest chest = place.sceneObject.Add(
            new WonChest
            {
                plain = plain,
                chest = top.sceneObject.Add<CanvasGroup>(),
                picture = picture,
                glow = glow,
                amount = amount,
                hint = hint,
            }
        );
        // The button comes last because its handler belongs to the WonChest made just before. It
        // sits on the picture, which is why that blocks the pointer.
        picture.sceneObject.AddClicking(new Button { image = picture, clicked = chest.Click });
    }

    /// <summary>
    /// The size of 92 by 58 is also the usual size in WonChest, which sets it again whenever
    /// something is shown. Change both together.
    /// </summary>
    private static RewardItem AddReward(Transform row)
    {
        RectTransform place = row.AddPlace("Reward", 92, 58);
        place.sceneObject.Add<CanvasGroup>();
        RectTransform plain = place.AddPlace("Plain").Stretch();
        plain.AddSurface("window/bar", "Well").rectangle.Stretch();
        Image icon = plain.AddPlace("Icon").Pin(new(0, .5f), new(8, 0), new(34)).sceneObject.Add<Image>();
        Label amount = plain.AddText(TextStyles.Money, align: new(0, .5f));
        // The icon takes the space from 8 to 42, so the amount begins at 46.
        amount.rectangle.Stretch(46, 0, 6, 0);
        AddChest(place, plain.sceneObject);
        return place.sceneObject.Add(
            new RewardItem
            {
                icon = icon,
                amount = amount,
                tooltipAlign = new(.5f, 1),
                tooltipPivot = new(.5f, 0),
            }
        );
    }
}
