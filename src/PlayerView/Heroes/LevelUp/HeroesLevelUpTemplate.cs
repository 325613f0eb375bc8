/*
 * Builds the level-up dialog's objects in code, together with the clips that animate them. Build
 * sets up a stage with the hero between two gift cards, hands the parts to a HeroesLevelUpView and
 * connects the buttons to it. The clips reach objects by path, and the view starts clips by name,
 * so a renamed object or clip has to be changed in all these places.
 */
using Viruzurive.Art.Titles;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Figures;

namespace Viruzurive.PlayerView.Heroes.LevelUp;

internal sealed class HeroesLevelUpTemplate : ViewTemplate<HeroesLevelUpView>
{
    private const float GiftWidth = 224,
        GiftHeight = 250;
    /// <summary>
    /// Content, Left, Right and Stage are the names that Build gives to the objects, and the clips
    /// depend on them.
    /// </summary>
    private const string Frame = "Window",
        Left = "Window/Content/Left",
        Right = "Window/Content/Right",
        Stage = "Window/Content/Stage";

    /// <summary>
    /// Scales at which clips meet: a choice ends with one card at 1.07 and the other at .95, and
    /// the clips for changing or accepting it start from there. Change a value here rather than in
    /// a single clip, or the cards will jump.
    /// </summary>
    private static readonly Vector2 one = Vector2.One,
        chosen = new(1.07f),
        other = new(.95f),
        gone = Vector2.Zero;

    /// <summary>The window's animations. They only change scale and opacity, since the layout decides the places.</summary>
    private static readonly ClipSet clips = new(
        new Clip("closed", .01f).Grow(Left, (0, one)).Grow(Right, (0, one)),
        new Clip(HeroesLevelUpView.Reveal, 1)
            .Fade("", (0, 0), (.16f, 1))
            .Grow(Frame, (0, new(.7f)), (.2f, new(1.04f)), (.32f, one))
            .Grow(Stage, (0, new(.8f)), (.24f, new(.8f)), (.46f, new(1.05f)), (.6f, one))
            .Grow(Left, (0, gone), (.5f, gone), (.74f, new(1.08f)), (.84f, one))
            .Grow(Right, (0, gone), (.64f, gone), (.88f, new(1.08f)), (1, one)),
        new Clip("LevelupFastDisapear", .18f).Fade("", (0, 1), (.18f, 0)),
        new Clip("LeftBtnChoose", .18f).Grow(Left, (0, one), (.18f, chosen)).Grow(Right, (0, one), (.18f, other)),
        new Clip("RightBtnChoose", .18f).Grow(Right, (0, one), (.18f, chosen)).Grow(Left, (0, one), (.18f, other)),
        new Clip("LeftBtnChooseInvert", .18f).Grow(Left, (0, chosen), (.18f, other)).Grow(Right, (0, other), (.18f, chosen)),
        new Clip("RightBtnChooseInvert", .18f).Grow(Right, (0, chosen), (.18f, other)).Grow(Left, (0, other), (.18f, chosen)),
        Accept("LeftBtnAccept", Left, Right),
        Accept("RightBtnAccept", Right, Left)
    );

    public override string path => "Metagame/UI/Dialogs/HeroLevelUpDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("HeroLevelUpDialog", parent, 900, 652);
        window.column.gap = 12;
        window.top.Get<CanvasGroup>().fadesAsOne = true;
        Label name = window.AddTitle();
        Row content = window.content.AddRow(28, "Content").Taking(share: 1);
        (ParamButton left, Image leftIcon, Label leftText, Label leftEffect) = AddGift(content.transform, "Left");
        // Added after the left gift and before the right one, which puts the stage in the middle
        // of the row.
        Image stage = content.transform.AddPlace("Stage", HeroStages.Width, HeroStages.Height).sceneObject.Add<Image>();
        FigureImage figure = stage.transform.AddPlace("Figure").sceneObject.Add(new FigureImage { height = HeroStages.FigureHeight });
        figure.rectangle.Pin(new(.5f, 0), new(0, HeroStages.FootAbove), new(HeroStages.Width, HeroStages.FigureHeight));
        Label level = stage.transform.AddLevel();
        // The label's parent carries the shield picture, so moving and scaling the shield takes
        // the number along.
        Image shield = level.transform.parent!.sceneObject.Get<Image>();
        // Passing its own size back keeps the shield's size, and only the place changes; the scale
        // below then enlarges it.
        shield.rectangle.Pin(new(.5f, 1), new(0, 16), shield.rectangle.sizeDelta);
        shield.transform.localScale = new(1.35f, 1.35f, 1);
        Bar progress = stage.transform.AddBar("accept");
        // Being centred and 56 narrower than the stage, the bar leaves 28 free on either side.
        progress.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 22), new(HeroStages.Width - 56, 18));
        (ParamButton right, Image rightIcon, Label rightText, Label rightEffect) = AddGift(content.transform, "Right");
        window.content.AddText(TextStyles.Label, "tutorial/ID_KEEP_ONE", new(.5f));
        Label slogan = window.content.AddText(TextStyles.Quiet, align: new(.5f));
        Button accept = window.AddButtons().transform.AddButton(ButtonKind.Main, "default/ID_TAKE_GIFT");
        // The view requires all these parts at creation, so it comes after them, and the clicks
        // are connected below because their handlers are the view's own.
        HeroesLevelUpView view = window.top.Add(
            new HeroesLevelUpView
            {
                bornVisible = false,
                fadeBackground = true,
                ignoreBackButton = true,
                firstParameterLabel = leftText,
                secondParameterLabel = rightText,
                firstEffectLabel = leftEffect,
                secondEffectLabel = rightEffect,
                firstParameterIcon = leftIcon,
                secondParameterIcon = rightIcon,
                firstParameter = left,
                secondParameter = right,
                nameLabel = name.Get<LocalizedText>(),
                sloganLabel = slogan.Get<LocalizedText>(),
                levelLabel = level,
                progress = progress,
                stage = stage.sceneObject.Add<LentPicture>(),
                figure = figure.sceneObject.Add<LentFigure>(),
                accept = accept,
                animator = window.top.Add(new Animator { clips = clips }),
            }
        );
        left.button.clicked = view.OnFirstParameterClick;
        right.button.clicked = view.OnSecondParameterClick;
        accept.clicked = view.OnAcceptButtonClicked;
        return window.top;
    }

    /// <summary>
    /// Here left means the card that is left over, not the one on the left side: for RightBtnAccept
    /// it is the Left card. That card is gone after .16 seconds and the taken one after .4, then
    /// the stage swells until .62 as if it received the gift. The window stays until 1.1 and fades
    /// by 1.3, and only then does the view report the choice.
    /// </summary>
    private static Clip Accept(string name, string taken, string left) =>
        new Clip(name, 1.3f)
            .Grow(taken, (0, chosen), (.14f, new(1.2f)), (.34f, new(.2f)), (.4f, gone))
            .Grow(left, (0, other), (.16f, gone))
            .Grow(Stage, (0, one), (.34f, one), (.46f, new(1.1f)), (.62f, one))
            .Fade("", (0, 1), (1.1f, 1), (1.3f, 0));

    private static (ParamButton Button, Image Icon, Label Text, Label Effect) AddGift(Transform parent, string name)
    {
        // The place holds the fixed size in the row, and it is what the clips scale; the card only
        // fills it.
        SceneObject place = parent.AddPlace(name, GiftWidth, GiftHeight).sceneObject;
        Button card = place.transform.AddCard(name: "Card");
        card.sceneObject.rectangle.Stretch();
        // The card must bring its own column, which is adjusted here to stack the icon and the
        // texts around the middle.
        Column column = card.sceneObject.Get<Column>();
        (column.growsHigh, column.fillsAcross, column.alignment, column.gap) = (false, false, new(.5f), 10);
        // The tick is pinned to the corner instead of being stacked with the rest, so showing or
        // hiding it doesn't move the texts.
        Image tick = card.transform.AddIcon("tick", name: "Chosen").Free();
        tick.rectangle.Pin(new(1, 1), new(10, 10), new(34));
        // Only a first picture: SetHeroInfo replaces it with the icon of the gift on offer.
        Image icon = card.transform.AddIcon("might", "/huge");
        icon.sceneObject.Add(new LayoutItem { width = 76, height = 76 });
        // All three stay empty until SetHeroInfo fills them.
        Label text = card.transform.AddText(TextStyles.Heading, align: new(.5f), wraps: true),
            effect = card.transform.AddText(TextStyles.Label with { Size = 18 }, align: new(.5f), wraps: true),
            about = card.transform.AddText(TextStyles.Quiet, align: new(.5f), wraps: true);
        // The explaining text isn't returned by itself, since the view reaches it through the
        // ParamButton.
        return (
            place.Add(
                new ParamButton
                {
                    button = card,
                    highlight = tick.sceneObject,
                    about = about.Get<LocalizedText>(),
                }
            ),
            icon,
            text,
            effect
        );
    }
}
