/*
 * Builds the panel of the player's unit in the lower left corner of the HUD, with fixed positions
 * reckoned from the panel's own corner. The constructor creates the portrait, the texts, the
 * counters and an empty area for spells, and keeps what the panel's component will need. Finish
 * then adds the spell slots and the UiGameHudTeam that receives all these pieces. The properties
 * give access to the places and counters in between and afterwards.
 */
using Viruzurive.BattleScene.Hud.Spells;

namespace Viruzurive.BattleScene.Hud.Panel;

/// <summary>The player's unit: portrait, name, health and steps, elements, and its spells.</summary>
internal sealed class PanelParts
{
    private const float PortraitSize = 104;
    private const float Hair = 12; // it reaches over the frame, and would be cut off by the screen's edge
    /// <summary>
    /// The texts and counters begin at 12 + 104 + 10 = 126, and their column is as wide as the four
    /// elements, 4 * 48 = 192.
    /// </summary>
    private const float Left = Hair + PortraitSize + 10,
        Width = 4 * ElementStep;
    private const float BarWidth = 134,
        BarHeight = 20;
    private const float ElementStep = 48;
    private const float SpellStep = SpellButtonParts.Size + 40; // a price in two elements is wider than its skill
    private const int Spells = 3;
    /// <summary>
    /// Three buttons have only two steps between them, so the last button's own width is added, and
    /// 16 to spare.
    /// </summary>
    private const float SpellsWidth = (Spells - 1) * SpellStep + SpellButtonParts.Size + 16;
    private const float SpellsGap = 14;

    private readonly SceneObject top;
    private readonly Image ground,
        icon,
        empty,
        full;
    private readonly Label name,
        healthNumber,
        movesNumber,
        fireNumber,
        windNumber,
        earthNumber,
        waterNumber;
    private readonly RectTransform spellArea;
    private readonly UiGameHudBigAvatar avatar;

    public PanelParts(Transform hud)
    {
        top = hud.AddPlace("PlayerTeam")
            .Pin(Vector2.Zero, new(UiGameHudTemplate.Margin), new(Left + Width + SpellsGap + SpellsWidth, PortraitSize))
            .sceneObject;
        group = top.Add<CanvasGroup>();
        Image shade = top.transform.AddPicture("hud/shade");
        // The negative margin cancels the panel's own, so that the shade reaches into the corner
        // of the HUD.
        shade.rectangle.Pin(Vector2.Zero, new(-UiGameHudTemplate.Margin), shade.rectangle.sizeDelta);

        RectTransform portrait = top.transform.AddPlace("Portrait").Pin(Vector2.Zero, Vector2.Zero, new(PortraitSize));
        portrait.pivot = new(.5f);
        // With the pivot in the middle this is the portrait's centre, (64, 52): its left edge is
        // at 12, which leaves room for the hair, and its lower edge is at 0.
        portrait.anchoredPosition = new(Hair + PortraitSize / 2, PortraitSize / 2);
        // The fields are assigned inside the list, and the loop then brings all three pictures to
        // the portrait's size, whatever size they came with.
        foreach (
            Image part in (Image[])
                [
                    portrait.AddPicture("portrait/ours/big"),
                    ground = portrait.AddPicture("portrait/ground"),
                    icon = portrait.AddPlace("Icon", PortraitSize, PortraitSize).sceneObject.Add<Image>(),
                ]
        )
            part.rectangle.Pin(new(.5f), Vector2.Zero, new(PortraitSize));
        // The moving portrait is created within the initializer, so it is already there when the
        // avatar is added and its Created subscribes to it.
        avatar = portrait.sceneObject.Add(
            new UiGameHudBigAvatar
            {
                avatarBg = ground,
                avatarIcon = icon,
                videoPlayer = AddMovingPortrait(portrait),
            }
        );
        transitionRoot = portrait.AddPlace("Transition").Stretch().sceneObject;

        name = top.transform.AddText(HudStyles.Name, name: "Name");
        // The column has three rows, each 24 high: the name from 78, health and steps from 51, and
        // the elements from 22. The name thus ends at 102, just inside the panel's height of 104.
        name.rectangle.Pin(Vector2.Zero, new(Left, 78), new(Width, 24));

        health = new(top.transform, "Health", BarWidth, HudClips.Health);
        health.place.Pin(Vector2.Zero, new(Left, 51), new(BarWidth, 24));
        empty = health.counter.AddPicture("bar/trough", BarWidth, BarHeight, "Empty");
        full = health.counter.AddPicture("bar/health", BarWidth, BarHeight, "Full");
        foreach (Image bar in (Image[])[empty, full])
            bar.rectangle.Pin(new(.5f), Vector2.Zero, new(BarWidth, BarHeight));
        healthNumber = health.counter.AddText(HudStyles.Health, align: new(.5f));
        healthNumber.rectangle.Stretch();
        moves = new(top.transform, "Moves", 46, HudClips.Moves);
        // Health and steps share a row: 134 + 8 + 46 = 188, which fits into the column's 192.
        moves.place.Pin(Vector2.Zero, new(Left + BarWidth + 8, 51), new(46, 24));
        movesNumber = moves.AddNumber("moves", HudStyles.Number);

        (fire, fireNumber) = AddElement("fire", "fire", 0);
        (wind, windNumber) = AddElement("wind", "air", 1);
        (earth, earthNumber) = AddElement("earth", "earth", 2);
        (water, waterNumber) = AddElement("water", "water", 3);
        // Covers exactly the row of the four elements, so Left, Width and the height of 22 have to
        // match those in AddElement.
        flareRoot = top.transform.AddPlace("Flare").Pin(Vector2.Zero, new(Left, 22), new(Width, 24)).sceneObject;

        // Has no size of its own: it is the point at 126 + 192 + 14 = 332 from which Finish hangs
        // the spell slots.
        spellArea = top.transform.AddPlace("Spells").Pin(Vector2.Zero, new(Left + Width + SpellsGap, 10), new(0));
    }

    public RectTransform place => top.rectangle;
    public CanvasGroup group { get; }
    public CounterParts health { get; }
    public CounterParts moves { get; }
    public CounterParts fire { get; }
    public CounterParts wind { get; }
    public CounterParts earth { get; }
    public CounterParts water { get; }
    public SceneObject flareRoot { get; }
    public SceneObject transitionRoot { get; }

    /// <summary>
    /// To be called once, after the constructor: a second call would add another set of slots and
    /// another UiGameHudTeam to the same panel.
    /// </summary>
    public UiGameHudTeam Finish()
    {
        // The area is enlarged on wide screens. Its content is drawn large and scaled down here, so that it stays sharp.
        RectTransform content = spellArea.AddPlace("Content").Pin(Vector2.Zero, Vector2.Zero, new(0));
        content.localScale = new(1 / UiGameHudTeam.WideScale);
        // These distances are in the content's scaled-down units. Where the area is enlarged by
        // WideScale the two scales cancel out, and the slots are SpellStep apart, as SpellsWidth
        // reckons.
        RectTransform[] slots =
        [
            .. Enumerable
                .Range(0, Spells)
                .Select(i => content.AddPlace($"Spell {i + 1}").Pin(Vector2.Zero, new(i * SpellStep, 0), new(SpellButtonParts.Size))),
        ];
        return top.Add(
            new UiGameHudTeam
            {
                nameObj = name,
                windObj = windNumber,
                earthObj = earthNumber,
                fireObj = fireNumber,
                waterObj = waterNumber,
                healthObj = healthNumber,
                moveObj = movesNumber,
                bar_hp_empty = empty,
                bar_hp = full,
                avatar = avatar,
                spellAreaRoot = spellArea,
                spellRoots = slots,
                windObjTarget = wind.place,
                earthObjTarget = earth.place,
                fireObjTarget = fire.place,
                waterObjTarget = water.place,
            }
        );
    }

    /// <summary>
    /// Both pieces have the portrait's full size and the same centre, so pictures drawn on the same
    /// canvas fit together. MovingPortrait later moves their pivots to the joints and needs this
    /// size for it.
    /// </summary>
    private static MovingPortrait AddMovingPortrait(Transform portrait)
    {
        SceneObject player = portrait.AddPlace("Moving").Pin(new(.5f), Vector2.Zero, new(PortraitSize)).sceneObject;
        return player.Add(new MovingPortrait { body = AddPiece("Body"), head = AddPiece("Head") });

        Image AddPiece(string name)
        {
            Image piece = player.transform.AddPlace(name).sceneObject.Add<Image>();
            piece.rectangle.Pin(new(.5f), Vector2.Zero, new(PortraitSize));
            return piece;
        }
    }

    /// <summary>
    /// The element names the counter and selects its clip, while the icon names the picture beside
    /// the number; they differ for wind, whose icon is "air". The index sets the column: earth,
    /// with 2, starts at 126 + 2 * 48 = 222.
    /// </summary>
    private (CounterParts, Label) AddElement(string element, string icon, int index)
    {
        CounterParts counter = new(top.transform, element, ElementStep, HudClips.Element(element));
        counter.place.Pin(Vector2.Zero, new(Left + index * ElementStep, 22), new(ElementStep, 24));
        return (counter, counter.AddNumber(icon, HudStyles.Number));
    }
}
