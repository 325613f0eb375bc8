/*
 * Builds the objects of the loading screen and returns the topmost one. The ground, the picture,
 * the words and the bar are made first, because the ProgressView added at the end requires
 * references to them. The texts and the sprite come later, through ProgressView.FillWith.
 */
using Viruzurive.Art.Titles;

namespace Viruzurive.Core.LoadingScreen;

/// <summary>The template of the loading screen: a picture of a hero fills the screen, and the text lies on its calm third.</summary>
internal sealed class ProgressWidgetTemplate : ViewTemplate<ProgressView>
{
    private const float Margin = 56;
    private const float TextWidth = 330;

    public override string path => "Metagame/UI/Widgets/ProgressWidget";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("ProgressWidget", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        // Windows that are loaded meanwhile open behind this screen, where nobody can press them yet.
        top.Add(new CanvasLayer { kind = CanvasLayerKind.Curtain });
        RectTransform ground = top.transform.AddPlace("Ground").Stretch();
        // Fills what the picture leaves free, also while there is no picture, and catches the
        // pointer.
        ground.sceneObject.Add(new ColorFill { color = new(.165f, .106f, .18f, 1), blocksPointer = true });
        // The place has the size of a drawn scene. SpriteLoadingHeroResource later sets its pivot
        // to that of the sprite.
        SceneObject picture = top
            .transform.AddPlace("Picture")
            .Pin(HeroScene.Hold, Vector2.Zero, new(HeroScene.Width, HeroScene.Height))
            .sceneObject;
        Image hero = picture.Add<Image>();
        // Around lets the picture cover a screen that isn't 16:9, with the surplus beyond the
        // edges.
        picture.Add(new KeepAspect { ratio = 16 / 9f, fit = AspectFit.Around });

        Column words = top.transform.AddColumn(10, "Words");
        words.rectangle.Pin(new(0, .5f), new(Margin, 40), new(TextWidth, 320));
        words.alignment = new(0, .5f);
        // The name and the description get no key here, since FillWith sets theirs. The heading
        // between them keeps its key and is only switched on or off.
        Label name = words.transform.AddText(TextStyles.SceneTitle, align: new(0, .5f), wraps: true, name: "Name");
        Label hint = words.transform.AddText(TextStyles.OnPicture, "ui/ID_GOOD_TO_KNOW", align: new(0, 1), name: "Hint");
        Label description = words.transform.AddText(TextStyles.SceneText, align: new(0, 1), wraps: true, name: "Description");

        Bar bar = top.transform.AddBar("accept", name: "Progress");
        // The bar grows with the screen: it leaves 56 units free at either side and is 42 - 22 =
        // 20 units high. On a screen 1000 units wide it is 888 long.
        RectTransform place = bar.sceneObject.rectangle;
        (place.anchorMin, place.anchorMax) = (Vector2.Zero, new(1, 0));
        (place.offsetMin, place.offsetMax) = (new(Margin, 22), new(-Margin, 42));
        return top.Add(
            new ProgressView
            {
                bornVisible = false,
                ignoreBackButton = true,
                progressBar = bar,
                heroImage = hero,
                heroName = name.Get<LocalizedText>(),
                hintTitle = hint.sceneObject,
                heroDescription = description.Get<LocalizedText>(),
            }
        ).sceneObject;
    }
}
