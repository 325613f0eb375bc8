/*
 * Builds the tree of objects that makes up the battle HUD and hands its parts to one UiGameHud on
 * the root. Build first creates the places, panels and buttons, because the HUD's required
 * properties refer to them, and adds the UiGameHud near the end. The private helpers each build
 * one subtree and return the component that controls it. Several groups serve two purposes at
 * once, so moving a part to another parent can change what is faded, scaled or hidden along with
 * it.
 */
using Viruzurive.BattleScene.Casts.Critical;
using Viruzurive.BattleScene.Hud.Gladiator;
using Viruzurive.BattleScene.Hud.Initiative;
using Viruzurive.BattleScene.Hud.Panel;
using Viruzurive.BattleScene.Speech;
using Viruzurive.BattleView.Touch;
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Hud;

/// <summary>
/// The HUD stands in the corners and leaves the field free: the unit at the lower left, the turn's buttons at the lower right, the order of
/// turns above, the menu at the upper right.
/// </summary>
internal sealed class UiGameHudTemplate : ViewTemplate<UiGameHud>
{
    public const string Path = "Prefabs/UI/battle_hud";
    /// <summary>
    /// The distance from the screen's edges for the options and the turn's buttons. Offsets count
    /// to the right and upwards, so it is negative where a part is pinned to the right or the top.
    /// </summary>
    public const float Margin = 14;

    private const float TooltipWidth = 190;

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("GameHud", parent, rectangle: true);
        top.rectangle.Stretch();
        // UiGameHud gets this group from its own object to fade the whole HUD, so it must be on
        // the root.
        top.Add(new CanvasGroup());
        // The free part lies between the panels and the order of turns, and far enough from the sides that the cells beside a unit are
        // visible too.
        RectTransform free = top.transform.AddPlace("Free").Stretch(70, 92, 70, 84);
        // Init switches the cover off; StartFullScreenTrigger brings it back until the next tap.
        InputTrigger cover = AddCover(top.transform);
        InitiativeParts initiative = new(top.transform);
        PanelParts panel = new(top.transform);

        RectTransform options = top.transform.AddPlace("Options").Pin(Vector2.One, new(-Margin), new(44));
        RectTransform kept = options.AddPlace("Content").Pin(Vector2.One, Vector2.Zero, new(48));
        // Cancels the enlargement in the wide camera mode. There OnZoomChanged scales the options
        // by 1.5, and 1.5 * 1 / 1.5 shows the menu button at its full 44; otherwise it appears at
        // 44 / 1.5, about 29.
        kept.localScale = new(1 / UiGameHud.WideOptionsScale);
        Button menu = kept.AddIconButton("button/square", "pause", name: "Menu");
        menu.rectangle.Pin(Vector2.One, Vector2.Zero, new(44));
        (ColliseumModifierPortrait modifier, ColliseumPassiveBattleIcon passive) = kept.AddSigns();

        Row actions = top.transform.AddRow(12, "Actions");
        actions.rectangle.Pin(new(1, 0), new(-Margin, Margin), new(400, 52));
        actions.alignment = new(1, 0);
        Button revive = actions.transform.AddButton(ButtonKind.Price, "ui/ID_REVIVE", name: "Revive");
        // Hidden from the start; Init turns to it only in battles that allow revival.
        revive.sceneObject.active = false;
        UiGameHudSpellBookButton book = AddBook(actions.transform);
        Button end = actions.transform.AddButton(ButtonKind.Main, "ui/ID_END_TURN", name: "EndTurn");
        (end.isDefault, end.offReason, end.countsDoubleAsOne) = (false, new("", ""), true);
        SceneObject sandglass = end.transform.AddIcon("hourglass").sceneObject;
        // The icon is added after the button's own content, so it has to be moved to the front of
        // the order.
        sandglass.transform.SetAsFirstSibling();
        sandglass.rectangle.sizeDelta = new(30);
        end.sceneObject.Add(new TurnEndHint { sandglass = sandglass });

        // One group for the whole row: the gladiator component gets it as a part to hide, and the
        // third stage of the start sets its alpha from 0 to 1.
        CanvasGroup turnButtons = actions.sceneObject.Add<CanvasGroup>();
        top.Add(new UiGameHudGladiator { hide = [turnButtons], show = [] });

        RectTransform flying = top.transform.AddPlace("ConsumptionAnimations").Stretch(),
            speech = top.transform.AddPlace("RandomSpeech").Stretch();
        // The properties are evaluated in the order written, so panel.Finish() runs before the
        // panel's animators are read, and the places added in between become children of the root
        // in that order. A new panel that covers the field also belongs in parts, since Hides
        // looks only there and at the screen's edges. What is to appear in a later stage of the
        // start belongs in one of the two lists of canvas groups.
        top.Add(
            new UiGameHud
            {
                playerTeam = panel.Finish(),
                turnEndButton = end.sceneObject.Add<InputTrigger>(),
                menuBtn = menu.sceneObject.Add<InputTrigger>(),
                stopCover = cover,
                initiativeArea = initiative.area,
                optionsArea = options,
                visualRect = free,
                parts = [panel.place, initiative.area, initiative.roundPlace, options, actions.rectangle],
                randomSpeechViewRoot = speech,
                randomSpeechView = RandomSpeechViewTemplate.Build(speech),
                shortTooltip = AddShortTooltip(top.transform),
                turnReminder = AddTurnReminder(top.transform),
                adsBannerRect = top.transform.AddPlace("AdsBanner").Pin(new(.5f, 0), Vector2.Zero, new(468, 60)),
                reviveButton = revive,
                spellBookButton = book,
                modifierIcon = modifier,
                passiveIcon = passive,
                gladiatorLeave = top.transform.AddGladiatorLeave(),
                bigInitiativeSlot = initiative.bigSlot,
                bigInitiativeSlotOut = initiative.bigSlotOut,
                initiativeSlots = initiative.slots,
                initiativeSlotEnter = initiative.enter,
                initiativeSlotOut = initiative.exit,
                roundObj = initiative.round,
                resourcesAnimatorWind = panel.wind.animator,
                resourcesAnimatorEarth = panel.earth.animator,
                resourcesAnimatorFire = panel.fire.animator,
                resourcesAnimatorWater = panel.water.animator,
                hudLifebottleAnimator = panel.health.animator,
                hudSpeedbootAnimator = panel.moves.animator,
                consumptionAnimations = flying.sceneObject,
                specialPlayer = top.transform.AddPlace("CriticalStrike").Stretch().sceneObject.Add<UiGameHudVideo>(),
                hudMainAnimator = top.Add(new Animator { clips = HudClips.Main }),
                resorces_base_root = panel.flareRoot,
                top_animation_root = initiative.flareRoot,
                avatar_transition = panel.transitionRoot,
                queue_fire_root = initiative.fireRoot,
                startAnimationsCanvasGroups2 = [panel.group],
                startAnimationsCanvasGroups3 = [options.sceneObject.Add<CanvasGroup>(), turnButtons],
            }
        );
        return top;
    }

    private static UiGameHudShortTooltip AddShortTooltip(Transform parent)
    {
        RectTransform place = parent.AddPlace("ShortTooltip").Stretch();
        // The frame is separate from the place that carries the component, because Hide switches
        // off only the frame. Its position here is provisional, as Show sets it anew each time.
        SceneObject root = place.AddPlace("Frame").Pin(Vector2.Zero, Vector2.Zero, new(TooltipWidth)).sceneObject;
        root.Add(new Column { growsHigh = true, margins = new(16, 12) });
        root.transform.AddPicture("window/tooltip", 100, 100).Free().rectangle.Stretch();
        // The text must be a child of the frame: ModifySelf mirrors both, and -1 * -1 = 1 makes
        // the letters readable again.
        Label text = root.transform.AddText(TextStyles.TooltipText with { Size = 16 }, wraps: true);
        return place.sceneObject.Add(new UiGameHudShortTooltip { _root = root, _text = text });
    }

    private static TurnReminder AddTurnReminder(Transform parent)
    {
        const float BelowOrder = 102; // also where the order of turns is enlarged
        // A point without size at the top middle, 102 below the edge. The slip is centred on it.
        RectTransform place = parent.AddPlace("TurnReminder").Pin(new(.5f, 1), new(0, -BelowOrder), Vector2.Zero);
        Label text = place.AddNameSlip();
        text.style = TextStyles.OnWood with { Size = 20 };
        // The slip is the object that AddNameSlip has put around the label, so the reminder gets
        // the parent and not just the text.
        RectTransform slip = (RectTransform)text.transform.parent!;
        slip.Pin(new(.5f), Vector2.Zero, new(60, 38));
        return place.sceneObject.Add(new TurnReminder { slip = slip.sceneObject, text = text });
    }

    private static InputTrigger AddCover(Transform parent)
    {
        SceneObject cover = parent.AddPlace("Cover").Stretch().sceneObject;
        cover.Add<TouchArea>();
        return cover.Add<InputTrigger>();
    }

    private static UiGameHudSpellBookButton AddBook(Transform parent)
    {
        RectTransform place = parent.AddPlace("SpellBook", 54, 52);
        // Holds the glow, the sparks and the component that drives them, so that switching off
        // this one object hides them all.
        RectTransform lights = place.AddPlace("Sparks").Stretch();
        Image glow = lights.AddPicture("hud/spell/chosen", name: "Glow");
        glow.rectangle.Pin(new(.5f), Vector2.Zero, new(56));
        // The spread into an array creates the five pictures exactly once; a bare Select would add
        // new ones each time it was enumerated.
        Image[] sparks = [.. Enumerable.Range(0, 5).Select(_ => lights.AddPicture("mark/star", 9, 9))];
        foreach (Image spark in sparks)
            spark.rectangle.Pin(new(.5f), Vector2.Zero, new(9));
        Image cover = place.AddIcon("spellbook", "/large", "Book");
        cover.rectangle.Pin(new(.5f), Vector2.Zero, cover.rectangle.sizeDelta);
        // The button sits on this picture, which therefore has to receive the pointer.
        cover.blocksPointer = true;
        // The component belongs on the outer place. Its Show method switches the book and the
        // book's parent together, and that parent is this place, so the sparks disappear with the
        // button.
        return place.sceneObject.Add(
            new UiGameHudSpellBookButton
            {
                spellBook = cover.sceneObject.Add<Button>(),
                spellBookImage = cover,
                spellBookParticle = lights.sceneObject,
                spellBookParticleSystem = lights.sceneObject.Add(new BookSparks { glow = glow, sparks = sparks }),
            }
        );
    }
}
