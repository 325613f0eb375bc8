using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Pointers;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>Portraits of those who may fight, for the templates of all modes.</summary>
public static class TeamPortraits
{
    public const float Size = 76;

    /// <summary>The height of the name and level below a portrait.</summary>
    public const float TitleHeight = 38;

    /// <summary>The height of a side with its fighters.</summary>
    public const float SideHeight = 40 + Rise + Size + TitleHeight + 4;

    private const float Face = 64;

    // Those who fight stand in a ring, as on the field. They need more height than a face.
    private const float FigureHeight = 100,
        Foot = 17,
        Rise = FigureHeight + Foot - Size - 7,
        Flat = .42f;
    private static readonly Vector2 ring = new(88, 42);

    /// <summary>A field for the fighters of one side.</summary>
    public static Transform AddSide(this Transform sides, string ribbon, string key, float share)
    {
        Image well = sides.AddSurface("window/well", key).Taking(height: SideHeight, share: share);
        return well.transform.AddPlaces(ribbon, key, 14);
    }

    /// <summary>Adds the ribbon with a team's name, and room for its fighters below it.</summary>
    public static Transform AddPlaces(this Transform side, string ribbon, string key, float gap)
    {
        Image title = side.AddPicture(ribbon, 190, 40, "Title");
        title.rectangle.Pin(new(.5f, 1), new(0, 6), new(210, 40));
        title.transform.AddText(TextStyles.OnPicture with { Size = 17 }, key, new(.5f)).rectangle.Stretch(34, 8, 34, 2);
        Row places = side.AddRow(gap, "Places");
        places.rectangle.Stretch(8, 0, 8, 40 + Rise);
        places.alignment = new(.5f, 1);
        return places.transform;
    }

    /// <summary>Adds the list of those whom the player can choose. It is as high as it needs to be, up to two lines.</summary>
    public static CustomScrollRect AddHeroes(this Transform parent)
    {
        const float Above = 8,
            Between = 5,
            Line = Size + TitleHeight + Between,
            Frame = 7;
        CustomScrollRect heroes = parent.AddCardList(new(Size), 20, "Heroes").Fitting(most: Frame + Above + 2 * Line);
        Grid list = heroes.content.sceneObject.Get<Grid>();
        (list.margins, list.gapBetweenLines) = (new(18, TitleHeight + Between, 30, Above), TitleHeight + Between);
        return heroes;
    }

    /// <param name="hasTitle">Whether the hero's name and level stand below him.</param>
    /// <param name="stands">Whether he stands there from head to foot.</param>
    public static UserHeroAvatar AddUserHeroAvatar(this Transform parent, string name, bool hasTitle = false, bool stands = false)
    {
        Image frame = parent.AddFrame("portrait/ours/team", name),
            face = frame.transform.AddFace(),
            curtain = frame.transform.AddPicture("hud/spell/dim/large", name: "Wounds");
        curtain.rectangle.Pin(new(.5f), Vector2.Zero, new(Size - 8));
        (curtain.alpha, curtain.fillOrigin, curtain.fillAmount) = (.62f, FillOrigin.Top, 0);
        LentFigure? figure = stands ? frame.AddStanding(face, "portrait/ours/place", looksRight: true) : null;
        Bar? health = stands ? frame.transform.AddBar("health", thin: true, "Health") : null;
        health?.sceneObject.rectangle.Pin(new(.5f, 0), new(0, -3), new(62, 12));
        curtain.sceneObject.active = !stands;
        Image dead = frame.transform.AddIcon("skull");
        dead.rectangle.Pin(new(.5f), Vector2.Zero, dead.rectangle.sizeDelta);
        Label time = frame.transform.AddText(TextStyles.OnBar, align: new(.5f), name: "Time");
        time.rectangle.Pin(new(.5f, 0), new(0, stands ? 8 : 2), new(Size + 12, 18));
        Image away = frame.transform.AddIcon("lock");
        away.rectangle.Pin(new(.5f), Vector2.Zero, away.rectangle.sizeDelta);
        dead.sceneObject.active = away.sceneObject.active = false;
        return frame.sceneObject.Add(
            new UserHeroAvatar
            {
                title = hasTitle ? frame.AddTitle() : null,
                heroAvatar = face,
                figure = figure,
                healthCurtain = curtain,
                healthBar = health,
                deadIcon = dead,
                lockEntity = away.sceneObject,
                healthRestoreView = time.sceneObject.Add(new TextTimerView { format = TextTimerView.Format.Colon3 }),
            }
        );
    }

    public static ImageMiniAvatarView AddDefender(
        this Transform parent,
        string name,
        bool hasTitle = true,
        string picture = "portrait/theirs/team",
        bool stands = false
    )
    {
        Image frame = parent.AddFrame(picture, name),
            face = frame.transform.AddFace();
        return frame.sceneObject.Add(
            new ImageMiniAvatarView
            {
                heroAvatar = face,
                figure = stands ? frame.AddStanding(face, "portrait/theirs/place", looksRight: false) : null,
                title = hasTitle ? frame.AddTitle() : null,
            }
        );
    }

    /// <summary>A fighter who stands in his ring as he will on the field, in place of his face.</summary>
    private static LentFigure AddStanding(this Image frame, Image face, string picture, bool looksRight)
    {
        face.sceneObject.Add(new CanvasGroup { alpha = 0 });
        frame.alpha = 0;
        frame.transform.AddPicture(picture, ring.X, ring.Y, "Ring").rectangle.Pin(new(.5f, 0), Vector2.Zero, ring);
        FigureImage figure = frame
            .transform.AddPlace("Figure")
            .sceneObject.Add(
                new FigureImage
                {
                    height = FigureHeight,
                    isTurned = looksRight,
                    blocksPointer = true, // he is higher than the place that he stands in
                }
            );
        figure.rectangle.Pin(new(.5f, 0), new(0, Foot), new(Size, FigureHeight));
        frame.sceneObject.Get<RisingFace>().face = figure.rectangle;
        return figure.sceneObject.Add(new LentFigure { size = FigureSize.Small, comesLater = true });
    }

    /// <summary>Lays a round sign flat on the ring in which a fighter stands.</summary>
    private static void LayDown(this Image sign)
    {
        sign.rectangle.Pin(new(.5f, 0), new(0, ring.Y / 2), sign.rectangle.sizeDelta);
        sign.rectangle.pivot = new(.5f);
        sign.transform.localScale = new(1, Flat, 1);
    }

    /// <summary>Adds the mercenary's place: dashed and with a plus while nobody is hired.</summary>
    public static MercenaryHeroAvatar AddMercenary(this Transform parent, string name)
    {
        Image frame = parent.AddFrame("portrait/ours/team", name),
            face = frame.transform.AddFace();
        frame.color = new(1, .86f, .5f, 1);
        Image sign = frame.transform.AddIcon("plus");
        sign.rectangle.Pin(new(.5f), Vector2.Zero, sign.rectangle.sizeDelta);
        Button change = frame.transform.AddCornerButton("refresh", "Change");
        return frame.sceneObject.Add(
            new MercenaryHeroAvatar
            {
                heroAvatar = face,
                title = frame.AddTitle("default/ID_MERCENARY_HIRE"),
                whole = frame.sceneObject,
                emptySign = sign,
                change = change,
            }
        );
    }

    /// <summary>Adds a glow to a free place, shown while a hero is dragged there.</summary>
    public static SceneObject AddInvitation(this UserHeroAvatar place)
    {
        Image glow = place.transform.AddPicture("hud/spell/chosen", name: "Invitation");
        glow.rectangle.Pin(new(.5f), Vector2.Zero, glow.rectangle.sizeDelta);
        if (place.figure is not null)
            glow.LayDown();
        return glow.sceneObject;
    }

    private static HeroTitle AddTitle(this Image frame, string emptyKey = "")
    {
        Label name = frame.transform.AddText(TextStyles.Label with { Size = 14 }, align: new(.5f), name: "Name"),
            level = frame.transform.AddText(TextStyles.Quiet with { Size = 13 }, "default/ID_HERO_LEVEL", new(.5f), name: "Level");
        name.rectangle.Pin(new(.5f, 0), new(0, -20), new(Size + 14, 18));
        level.rectangle.Pin(new(.5f, 0), new(0, -36), new(Size + 14, 16));
        return frame.sceneObject.Add(
            new HeroTitle
            {
                heroName = name.Get<LocalizedText>(),
                level = level.Get<LocalizedText>(),
                emptyKey = emptyKey,
            }
        );
    }

    private static Image AddFrame(this Transform parent, string picture, string name)
    {
        Image frame = parent.AddPicture(picture, Size, Size, name);
        frame.blocksPointer = true;
        return frame;
    }

    private static Image AddFace(this Transform frame)
    {
        Image face = frame.AddPlace("Face").sceneObject.Add(new Image { keepsSize = true });
        face.rectangle.Pin(new(.5f), new(0, 1), new(Face));
        frame.sceneObject.Add(new RisingFace { face = face.rectangle });
        return face;
    }
}

/// <summary>Raises whoever is in a place while he is pointed at.</summary>
internal sealed class RisingFace : Component, IPointerEnterHandler, IPointerExitHandler
{
    private const float Way = 4,
        Seconds = .08f;

    private float rest;

    public required RectTransform face { get; set; }

    public void PointerEntered(PointerEventData data) => MoveTo(rest + Way);

    public void PointerLeft(PointerEventData data) => MoveTo(rest);

    protected override void FirstFrame() => rest = face.anchoredPosition.Y;

    private void MoveTo(float height)
    {
        world.tweens.Kill(this);
        world.tweens.To(() => face.anchoredPosition, to => face.anchoredPosition = to, new Vector2(0, height), Seconds).For(this);
    }
}
