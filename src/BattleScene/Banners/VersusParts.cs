using Viruzurive.BattleScene.Hud;

namespace Viruzurive.BattleScene.Banners;

/// <summary>The parts of a banner on which two sides face each other across the screen.</summary>
internal sealed class VersusParts
{
    private const float Height = 150,
        HeadSize = 104,
        HeadStep = 96;
    private const float NameHeight = 52,
        NameFoot = 14,
        NameAway = 222;
    private const int Heads = 3;

    /// <param name="number">Whether there is room for a number, in place of the crossed blades.</param>
    public VersusParts(Transform parent, string name, bool number)
    {
        top = parent.AddPlace(name).Stretch();
        player = AddTeam("Player", "ours", isLeft: true);
        enemy = AddTeam("Enemy", "theirs", isLeft: false);
        RectTransform sign = top.AddPlace("Sign").Pin(new(.5f), Vector2.Zero, new(88));
        sign.AddPicture("button/round/big").rectangle.Pin(new(.5f), Vector2.Zero, new(88));
        if (!number)
            sign.AddIcon("attack", "/large").rectangle.Pin(new(.5f), new(0, 3), new(46));
        this.number = sign.AddText(HudStyles.Round with { Size = 38 }, align: new(.5f));
        this.number.rectangle.Stretch(8, 8, 8, 2);
    }

    public RectTransform top { get; }
    public NotificationVersusTeam player { get; }
    public NotificationVersusTeam enemy { get; }
    public Label number { get; }

    private NotificationVersusTeam AddTeam(string name, string side, bool isLeft)
    {
        RectTransform half = top.AddPlace(name).Stretch();
        Label teamName = AddName(half, side, isLeft); // before the band, which covers its foot
        Image band = half.AddPicture("banner/" + side, name: "Band");
        band.rectangle.anchorMin = new(isLeft ? 0 : .5f, .5f);
        band.rectangle.anchorMax = new(isLeft ? .5f : 1, .5f);
        band.rectangle.pivot = new(.5f);
        (band.rectangle.sizeDelta, band.rectangle.anchoredPosition) = (new(0, Height), new(isLeft ? 8 : -8, 0));
        // The outermost head is added first, so that the hair and plumes of each head lie over the next frame farther out.
        (SceneObject Slot, Label Level)[] heads =
        [
            .. Enumerable.Range(0, Heads).Reverse().Select(i => AddHead(band.transform, side, isLeft, i)).Reverse(),
        ];
        return half.sceneObject.Add(
            new NotificationVersusTeam
            {
                unit = [.. heads.Select(head => head.Slot)],
                levels = [.. heads.Select(head => head.Level)],
                teamNameLabel = teamName,
            }
        );
    }

    /// <summary>Adds the team's name above the middle head, on a tab that is as long as the name.</summary>
    private static Label AddName(Transform half, string side, bool isLeft)
    {
        Image tab = half.AddPicture($"banner/{side}/name", 160, NameHeight, "Name");
        tab.rectangle.Pin(new(.5f), new(isLeft ? -NameAway : NameAway, Height / 2 + NameHeight / 2 - NameFoot), new(160, NameHeight));
        tab.sceneObject.Add(
            new Row
            {
                margins = new(28, NameFoot, 28, 6),
                alignment = new(.5f),
                growsWide = true,
                leastSize = new(160, 0),
            }
        );
        return tab.transform.AddText(HudStyles.Name with { Size = 22 }, isLeft ? "ui/ID_YOUR_TEAM" : "ui/ID_ENEMY_TEAM", new(.5f));
    }

    // The first head stands nearest to the middle.
    private static (SceneObject, Label) AddHead(Transform band, string side, bool isLeft, int index)
    {
        Vector2 inner = new(isLeft ? 1 : 0, .5f);
        float away = 74 + HeadSize / 2 + index * HeadStep;
        RectTransform slot = band.AddPlace($"Hero {index + 1}").Pin(inner, Vector2.Zero, new(HeadSize));
        slot.pivot = new(.5f);
        slot.anchoredPosition = new(isLeft ? -away : away, 0);
        slot.AddPicture($"portrait/{side}/big").rectangle.Pin(new(.5f), Vector2.Zero, new(HeadSize));
        Image head = slot.AddPlace("icon").Pin(new(.5f), Vector2.Zero, new(HeadSize)).sceneObject.Add<Image>();
        // The right side is mirrored, so that both sides look at each other.
        if (!isLeft)
            head.transform.localScale = new(-1, 1, 1);
        Label level = slot.AddLevel();
        RectTransform shield = level.transform.parent!.sceneObject.rectangle;
        shield.Pin(new(.5f, 0), new(0, -16), shield.sizeDelta); // the next head covers the corners
        return (slot.sceneObject, level);
    }
}
