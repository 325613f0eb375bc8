using Viruzurive.BattleScene.Banners;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Hud.Results;

/// <summary>The sign of the outcome, the heroes below it, and the rewards below them.</summary>
public static class VictoryPopupTemplate
{
    private const float HeadSize = 104,
        HeadStep = 150;
    private const int Rewards = 5;

    public static UiVictoryPopup Build(Transform parent)
    {
        RectTransform top = parent.AddPlace("VictoryPopup").Stretch();
        top.sceneObject.Add<CanvasGroup>();
        Image shade = top.AddSurface("solid", "Shade");
        shade.rectangle.Stretch();
        shade.color = new(.1f, .06f, .12f, UiVictoryPopup.Dark);
        SceneObject victory = AddSign(top, "victory", "ui/ID_VICTORY"),
            defeat = AddSign(top, "defeat", "ui/ID_DEFEAT");
        Row heroes = top.AddRow(HeadStep - HeadSize, "Heroes");
        heroes.rectangle.Pin(new(.5f), new(0, -96), new(600, HeadSize));
        RectTransform icons = top.AddPlace("Icons").Stretch(),
            labels = top.AddPlace("Labels").Stretch();
        Row row = top.AddRow(14, "Rewards");
        row.rectangle.Pin(new(.5f), new(0, -232), new(600, 62));
        RewardItem[] items = [.. Enumerable.Range(0, Rewards).Select(_ => AddReward(row.transform))];
        Image twice = top.AddPicture("mark/sale", name: "Twice");
        twice.rectangle.Pin(new(.5f), new(250, -40), twice.rectangle.sizeDelta);
        twice.transform.AddText(TextStyles.OnPicture, align: new(.5f)).text = "x2";
        twice.sceneObject.FindAll<Label>(inactiveToo: true).First().rectangle.Stretch();
        Label limit = top.AddText(TextStyles.OnPicture, align: new(.5f));
        limit.rectangle.Pin(new(.5f), new(0, -286), new(900, 28));
        limit.sceneObject.active = false;
        RectTransform hint = top.AddNameSlip("ui/ID_TAP_TO_CONTINUE", "Hint").transform.parent!.sceneObject.rectangle;
        hint.Pin(new(.5f, 0), new(0, 22), hint.sizeDelta);
        UiVictoryPopup? popup = null;
        Button tip = top.AddButton(ButtonKind.Second, "ui/ID_LEVEL_TIP", () => popup!.ShowLevelVictoryTip());
        tip.rectangle.Pin(new(1, 0), new(-24, 24), new(200, 48));
        top.sceneObject.Add(new Animator { clips = BannerClips.Fade });
        return popup = top.sceneObject.Add(
            new UiVictoryPopup
            {
                shade = shade,
                victory = victory,
                defeat = defeat,
                victoryWord = victory.FindAll<LocalizedText>(inactiveToo: true).First(),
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

    private static SceneObject AddSign(Transform parent, string picture, string key)
    {
        RectTransform place = parent.AddPlace(picture).Pin(new(.5f), new(0, 150), new(560, 330));
        place.sceneObject.Add<Image>();
        place.sceneObject.Add<LentPicture>().Show("Metagame/Sprites/UI/banners/" + picture);
        place.AddText(HudStyles.Result, key, new(.5f)).rectangle.Pin(new(0, 1), new(110, -236), new(340, 62));
        return place.sceneObject;
    }

    private static VictoryHeroAvatar AddHero(Transform parent) =>
        Assembly
            .Run(() =>
            {
                RectTransform place = parent.AddPlace("Hero", HeadSize, HeadSize);
                foreach (
                    Image part in (Image[])
                        [
                            place.AddPicture("portrait/ours/big"),
                            place.AddPicture("portrait/ground", name: "Ground"),
                            place.AddPlace("Icon").sceneObject.Add<Image>(),
                        ]
                )
                    part.rectangle.Pin(new(.5f), Vector2.Zero, new(HeadSize));
                Image[] parts = [.. place.sceneObject.FindAll<Image>(inactiveToo: true)];
                Label label = place.AddText(HudStyles.Experience, align: new(.5f));
                label.rectangle.Pin(new(.5f, 0), new(0, -24), new(130, 34));
                place.sceneObject.Add(
                    new VictoryHeroAvatar
                    {
                        frame = parts[0],
                        background = parts[1],
                        icon = parts[2],
                        experienceLabel = label,
                    }
                );
                return place.sceneObject;
            })
            .Get<VictoryHeroAvatar>();

    private static RewardItem AddReward(Transform row)
    {
        RectTransform place = row.AddPlace("Reward", 92, 58);
        Image well = place.AddSurface("window/bar", "Well");
        well.rectangle.Stretch();
        Image icon = place.AddPlace("Icon").Pin(new(0, .5f), new(8, 0), new(34)).sceneObject.Add<Image>();
        Label amount = place.AddText(TextStyles.Money, align: new(0, .5f));
        amount.rectangle.Stretch(46, 0, 6, 0);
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
