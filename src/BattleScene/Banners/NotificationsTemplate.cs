/*
 * Builds the object tree of a battle's banners in one pass and hands its parts to a single
 * NotificationHelper. Build first makes the two VersusParts and four ribbons, because the helper's
 * initializer takes texts, backs and teams out of them. The other banners are made by their own
 * Add methods within that initializer, and Hang puts the fading group, the clips and the
 * notification on a banner's root. Later children of a parent lie over earlier ones, so the order
 * of these calls is also the order of the layers.
 */
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Hud.Results;
using Viruzurive.BattleView.Touch;
using Viruzurive.Core.Effects;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Banners;

/// <summary>All banners of a battle, each at its place and hidden.</summary>
public sealed class NotificationsTemplate : ViewTemplate<NotificationHelper>
{
    public const string Path = "Prefabs/UI/notifications";

    /// <summary>
    /// The size of a ribbon's place and of its three backs; AddModifier derives the widths of its
    /// two texts from it as well.
    /// </summary>
    private const float RibbonHeight = 82,
        RibbonWidth = 600;
    /// <summary>
    /// Offsets from the middle of the screen. A ribbon is 82 high, so the turn's ribbon at 130
    /// spans 89 to 171, clear of those at 0 (-41 to 41) and of the modifier's at 40 (-1 to 81).
    /// </summary>
    private const float Upwards = 130,
        StakeDrop = 112;
    /// <summary>
    /// Measured from the bottom edge, unlike the offsets above, since the sparks are anchored
    /// there.
    /// </summary>
    private const float SparksHeight = 190;

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("Notifications", parent, rectangle: true);
        top.rectangle.Stretch();
        Transform at = top.transform;
        // Both banners share one layout. With number false the sign gets the crossed blades; with
        // true it leaves them out, so that the wave's number can be read.
        VersusParts versus = new(at, "Versus", number: false),
            wave = new(at, "NewWave", number: true);
        Label stake = versus.top.AddNameSlip(name: "Stake");
        stake.style = TextStyles.Money;
        // The label sits inside its slip, so the parent has to be moved, not the text. The bands
        // of the two teams end 75 below the middle, and the slip, 38 high and centred at -112,
        // begins at -93, just beneath them.
        stake.transform.parent!.sceneObject.rectangle.Pin(new(.5f), new(0, -StakeDrop), new(60, 38));
        (RectTransform place, SceneObject[] backs, Label text) tall = AddRibbon(at, "Tall", 0),
            turn = AddRibbon(at, "Short", Upwards),
            info = AddRibbon(at, "ShortCenter", 0),
            modifier = AddRibbon(at, "Modifier", 40);
        // The entries of this initializer create objects as they run from top to bottom. The
        // ribbons and versus parts made above therefore lie under the rest, and the cover, added
        // last, lies over all other banners. Reordering the entries changes the layers.
        top.Add(
            new NotificationHelper
            {
                zoneChoose = AddZoneChoice(at),
                tall = Hang(
                    tall.place,
                    BannerClips.Ribbon,
                    new NotificationTall
                    {
                        text = tall.text,
                        bg_blue = tall.backs[0],
                        bg_red = tall.backs[1],
                        bg_gray = tall.backs[2],
                        pendingDuration = .6f,
                    }
                ),
                @short = Hang(
                    turn.place,
                    BannerClips.Ribbon,
                    new NotificationShort
                    {
                        text = turn.text,
                        bg_blue = turn.backs[0],
                        bg_red = turn.backs[1],
                        bg_gray = turn.backs[2],
                        pendingDuration = .8f,
                    }
                ),
                shortCenter = Hang(
                    info.place,
                    BannerClips.Ribbon,
                    new NotificationShort
                    {
                        text = info.text,
                        bg_blue = info.backs[0],
                        bg_red = info.backs[1],
                        bg_gray = info.backs[2],
                        pendingDuration = 1.6f,
                    }
                ),
                round = AddRound(at),
                versus = Hang(
                    versus.top,
                    BannerClips.Meeting,
                    new NotificationVersus
                    {
                        player = versus.player,
                        enemy = versus.enemy,
                        stakeText = stake,
                        pendingDuration = 1,
                    }
                ),
                newWave = Hang(
                    wave.top,
                    BannerClips.Meeting,
                    new NotificationNewWave
                    {
                        player = wave.player,
                        enemy = wave.enemy,
                        waveNumber = wave.number,
                        pendingDuration = 1.8f,
                    }
                ),
                modifier = AddModifier(modifier.place, modifier.backs, modifier.text),
                sparks = at.AddPlace("Sparks").Pin(new(.5f, 0), new(0, SparksHeight), new(2)).sceneObject.Add<Shower>(),
                victory = AddResult(at, "victory", "ui/ID_VICTORY"),
                defeat = AddResult(at, "defeat", "ui/ID_DEFEAT"),
                victoryPopup = VictoryPopupTemplate.Build(at),
                notification_input_cover = AddCover(at),
            }
        );
        return top;
    }

    /// <summary>
    /// Adds the group and the animator before the banner, so both are already on the object when
    /// the banner arrives. Returns the banner with its own type, ready to be put into the helper's
    /// field.
    /// </summary>
    private static T Hang<T>(RectTransform place, ClipSet clips, T banner)
        where T : NotificationBase
    {
        place.sceneObject.Add(new CanvasGroup { fadesAsOne = true });
        place.sceneObject.Add(new Animator { clips = clips });
        return place.sceneObject.Add(banner);
    }

    /// <summary>
    /// Fills the whole parent and carries no picture of its own. The helper receives the trigger,
    /// not the object.
    /// </summary>
    private static InputTrigger AddCover(Transform parent)
    {
        SceneObject cover = parent.AddPlace("Cover").Stretch().sceneObject;
        cover.Add<TouchArea>();
        return cover.Add<InputTrigger>();
    }

    /// <summary>
    /// Makes a ribbon without a notification, since the callers put different kinds on it. The rise
    /// moves its centre up from the middle of the parent.
    /// </summary>
    private static (RectTransform, SceneObject[], Label) AddRibbon(Transform parent, string name, float rise)
    {
        RectTransform place = parent.AddPlace(name).Pin(new(.5f), new(0, rise), new(RibbonWidth, RibbonHeight));
        // The order is a contract: callers read index 0 as bg_blue, 1 as bg_red and 2 as bg_gray.
        // Spreading into an array runs the lazy Select once, so the loop below and the callers
        // work on the same three objects.
        SceneObject[] backs =
        [
            .. ((string[])["ours", "theirs", "dull"]).Select(side =>
                place.AddPicture("window/ribbon/high/" + side, RibbonWidth, RibbonHeight, side).sceneObject
            ),
        ];
        foreach (SceneObject back in backs)
            back.rectangle.Stretch();
        // Added after the backs, so that it lies over whichever of them is shown.
        Label text = place.AddText(TextStyles.WindowTitle with { Size = 27, LineHeight = 1.12f }, align: new(.5f), wraps: true);
        // The margins keep the text off the ribbon's ends: of 600 by 82, 460 by 60 are left for it
        // to wrap in.
        text.rectangle.Stretch(70, 17, 70, 5);
        return (place, backs, text);
    }

    /// <summary>
    /// Builds the medal with the round's number. It has two backs and no gray one, and sets no
    /// pendingDuration, so the default of its class holds.
    /// </summary>
    private static NotificationRound AddRound(Transform parent)
    {
        RectTransform place = parent.AddPlace("Round").Pin(new(.5f), new(0, 20), new(104));
        SceneObject ours = place.AddPicture("portrait/ours/big").sceneObject,
            theirs = place.AddPicture("portrait/theirs/big").sceneObject;
        // The portraits' frames are added without a size, so both are brought to the medal's 104
        // here and lie exactly on each other.
        foreach (SceneObject back in (SceneObject[])[ours, theirs])
            back.rectangle.Pin(new(.5f), Vector2.Zero, new(104));
        Label number = place.AddText(HudStyles.Round, align: new(.5f));
        number.rectangle.Stretch(10, 14, 10, 8);
        Image slip = place.AddPicture("hud/round", 128, 32);
        // Anchored to the medal's bottom edge and lowered by 18, so the slip with the word for the
        // round reaches out below it.
        slip.rectangle.Pin(new(.5f, 0), new(0, -18), new(128, 32));
        slip.transform.AddText(TextStyles.Label, "ui/ID_ROUND", new(.5f)).rectangle.Stretch(14, 6, 14, 0);
        return Hang(
            place,
            BannerClips.Medal,
            new NotificationRound
            {
                text = number,
                bg_blue = ours,
                bg_red = theirs,
            }
        );
    }

    /// <summary>
    /// Completes a ribbon that AddRibbon has made: its own text becomes the modifier's name, and a
    /// title and a description are added around it. The backs must come in AddRibbon's order.
    /// </summary>
    private static NotificationModifier AddModifier(RectTransform place, SceneObject[] backs, Label name)
    {
        Label title = place.AddText(TextStyles.OnPicture, align: new(.5f)),
            description = place.AddText(TextStyles.OnPicture with { Size = 16 }, align: new(.5f, 1), wraps: true);
        // Both texts lie outside the ribbon, the title above its top edge and the description
        // below its bottom edge. The description is 480 wide, narrower than the ribbon, and wraps.
        title.rectangle.Pin(new(.5f, 1), new(0, 28), new(RibbonWidth, 26));
        description.rectangle.Pin(new(.5f, 0), new(0, -70), new(RibbonWidth - 120, 66));
        return Hang(
            place,
            BannerClips.Ribbon,
            new NotificationModifier
            {
                notificationTitle = title.Get<LocalizedText>(),
                modifierName = name.Get<LocalizedText>(),
                modifierDescription = description,
                bg_blue = backs[0],
                bg_red = backs[1],
                bg_gray = backs[2],
                pendingDuration = 2.5f,
            }
        );
    }

    /// <summary>
    /// Serves victory and defeat alike. The picture's name is used twice, for the object and as the
    /// last part of the sprite's path, so it must match the sprite.
    /// </summary>
    private static NotificationWithAnimation AddResult(Transform parent, string picture, string key)
    {
        // The picture of the result lies in the lower third, since the winners cheer above it.
        const float Size = .8f;
        // Lengths are written for a banner of 560 by 330 and scaled together, here to 448 by 264.
        // The word below uses the same factor for its place, size and font, so it stays on its
        // spot in the picture when Size changes.
        RectTransform place = parent.AddPlace(picture).Pin(new(.5f, 0), new(0, 40), new Vector2(560, 330) * Size);
        SceneObject medal = place.AddPlace("Picture").Stretch().sceneObject;
        medal.Add<Image>();
        medal.Add<LentPicture>().Show("Metagame/Sprites/UI/banners/" + picture);
        Label word = place.AddText(HudStyles.Result with { Size = HudStyles.Result.Size * Size }, key, new(.5f));
        // Counted from the upper left corner, so a negative height leads down into the picture.
        word.rectangle.Pin(new(0, 1), new Vector2(110, -236) * Size, new Vector2(340, 62) * Size);
        // The hint to tap is written on wood, so that it can be read even when fighters stand behind it.
        SceneObject hint = place.AddNameSlip("ui/ID_TAP_TO_CONTINUE", "Hint").transform.parent!.sceneObject;
        // Pin sets a size too, so the slip's present size is passed back to keep it.
        hint.rectangle.Pin(new(.5f, 0), new(0, -26), hint.rectangle.sizeDelta);
        return Hang(place, BannerClips.Medal, new NotificationWithAnimation { autoClose = false, tapToCloseGo = hint });
    }

    /// <summary>
    /// Builds the pair of buttons that confirm or cancel a zone. The margins of the room keep the
    /// area for the panel away from the screen's edges.
    /// </summary>
    private static ZoneChooseUI AddZoneChoice(Transform parent)
    {
        RectTransform room = parent.AddPlace("Zones").Stretch(8, 84, 8, 84),
            place = room.AddPlace("ZoneChoice").Pin(Vector2.Zero, Vector2.Zero, new(144, 64));
        // With the anchor in the room's lower left corner and the pivot in the middle of the top
        // edge, a position given to the panel says where its top centre lies, and the buttons hang
        // below that point.
        place.pivot = new(.5f, 1);
        place.sceneObject.Add<CanvasGroup>();
        // The buttons need their handlers before the panel exists, and the panel needs the accept
        // button. The lambdas capture the variable, not its value, so they find the panel that the
        // return statement assigns; a click before that would fail on null.
        ZoneChooseUI? panel = null;
        Button accept = place.AddIconButton("button/round", "tick", () => panel!.AcceptButtonClicked(), "Accept"),
            cancel = place.AddIconButton("button/round", "cross", () => panel!.CancelButtonClicked(), "Cancel");
        accept.rectangle.Pin(new(0, .5f), Vector2.Zero, new(64));
        cancel.rectangle.Pin(new(1, .5f), Vector2.Zero, new(64));
        // Takes the last image found in the button, so adding another picture to the button may
        // move the effect to that one.
        accept.sceneObject.FindAll<Image>().Last().sceneObject.Add<ChangeMaterialImage>();
        return panel = place.sceneObject.Add(
            new ZoneChooseUI { acceptButton = accept.sceneObject.Add<ChangeMaterialButton>(), offset = new(0, -8, 0) }
        );
    }
}
