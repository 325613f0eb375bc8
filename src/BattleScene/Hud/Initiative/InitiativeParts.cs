/*
 * Lays out the initiative bar as a row of places: a big slot at the left, small slots to its
 * right, and points outside the row where avatars can come from or go to. The constructor creates
 * everything, and the properties hand the places out. Positions are reckoned from the row's left
 * edge, and the local function Place turns them into offsets from its middle.
 */
namespace Viruzurive.BattleScene.Hud.Initiative;

/// <summary>The parts of the bar above the field: the round, the active unit, and the units that act next.</summary>
internal sealed class InitiativeParts
{
    private const float Big = InitiativeAvatarTemplate.BigSize,
        Small = InitiativeAvatarTemplate.SmallSize;
    private const float Gap = 6,
        Step = Small + Gap;
    private const float RoundWidth = 100;
    /// <summary>
    /// Each small slot brings its own gap, so the row ends flush with its last avatar. Five small
    /// slots, for example, would make 64 + 5 * 50 = 314, with the fifth avatar reaching from 270 to
    /// 314.
    /// </summary>
    private const float Width = Big + UiGameHud.INITIATIVE_UNITS_COUNT * Step;

    public InitiativeParts(Transform hud)
    {
        area = hud.AddPlace("Initiative").Pin(new(.5f, 1), new(0, -UiGameHudTemplate.Margin), new(Width, Big));
        // The area is enlarged on wide screens. Its content is drawn large and scaled down here, so that it stays sharp.
        RectTransform content = area.AddPlace("Content").Pin(new(.5f, 1), Vector2.Zero, new(Width, Big));
        content.localScale = new(1 / UiGameHud.WideInitiativeScale);

        Image slip = content.AddPicture("hud/round", RoundWidth, 32, "Round");
        // Hangs from the row's left edge, shifted 120 to the left, so the slip stands outside
        // Width.
        slip.rectangle.Pin(new(0, .5f), new(-RoundWidth - 20, 0), new(RoundWidth, 32));
        roundPlace = slip.rectangle;
        round = slip.transform.AddText(TextStyles.Label with { Size = 15 }, align: new(.5f));
        round.rectangle.Stretch(14, 6, 14, 0);

        flareRoot = content.AddPlace("Flare").Stretch().sceneObject;
        bigSlot = Place("Active", Big / 2, 0);
        fireRoot = bigSlot.AddPlace("Fire").Stretch().sceneObject;
        bigSlotOut = bigSlot.AddPlace("Out").Pin(new(.5f), new(0, Big + 40), Vector2.Zero);
        // The centres start at 64 + 6 + 22 = 92 and are 50 apart: 92, 142, 192.
        slots =
        [
            .. Enumerable
                .Range(0, UiGameHud.INITIATIVE_UNITS_COUNT)
                .Select(i => Place($"Next {i + 1}", Big + Gap + Small / 2 + i * Step, 0)),
        ];
        enter = Place("Enter", Width + 60, 0);
        // The same point as bigSlotOut, 104 above the big slot's middle, but as a child of the
        // content and not of the slot.
        exit = Place("Exit", Big / 2, Big + 40);

        RectTransform Place(string name, float x, float y) => Centred(content.AddPlace(name), new(x - Width / 2, y));
    }

    public RectTransform area { get; }
    public Label round { get; }
    public RectTransform roundPlace { get; }
    public RectTransform bigSlot { get; }
    public RectTransform bigSlotOut { get; }
    public RectTransform[] slots { get; }
    public RectTransform enter { get; }
    public RectTransform exit { get; }
    public SceneObject flareRoot { get; }
    public SceneObject fireRoot { get; }

    /// <summary>
    /// A place has no size and is only a point, so what is put there must bring its own size.
    /// </summary>
    private static RectTransform Centred(RectTransform place, Vector2 at) => place.Pin(new(.5f), at, Vector2.Zero);
}
