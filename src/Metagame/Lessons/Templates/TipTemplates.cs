/*
 * Builds three kinds of tutorial popup in code: a small tip box over the battle, a remark spoken
 * by a character, and a message with or without a picture. Each template makes a top object, gets
 * its box and labels from one of two shared builders, TipBox or SpeechBox, and then adds the popup
 * component that receives those parts. A change to a builder's measures therefore reaches each
 * popup made with it, and SpeechBox serves two of the three.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Metagame.Lessons.Messages;

namespace Viruzurive.Metagame.Lessons.Templates;

internal sealed class BattleUiTipPopupTemplate : ViewTemplate<BattleUiTipPopup>
{
    public override string path => "Metagame/UI/Tutorial/BattleUiTipPopup";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("BattleUiTipPopup", parent, rectangle: true);
        TouchArea background = top.Add<TouchArea>();
        // The area has no size of its own. The box inside it is what has a width, and it is passed
        // on separately as popupArea.
        RectTransform area = top.transform.AddPlace("Area", 0, 0);
        (SceneObject box, Label text) = TipBox.Add(area, 280);
        top.Add<CanvasGroup>();
        top.Add(
            new BattleUiTipPopup
            {
                bornVisible = false,
                ignoreBackButton = true,
                workingArea = area,
                popupArea = box.rectangle,
                message = text,
                background = background,
            }
        );
        return top;
    }
}

/// <summary>
/// Unlike the other two popups here, this one gets no touch area and is marked as a remark, so the
/// window under it can still be used while the tip stays.
/// </summary>
internal sealed class TutorialTipPopupTemplate : ViewTemplate<TutorialTipPopup>
{
    /// <summary>A tip stays while the player does what it says, so it is no wider than needed and leaves the window beside it free.</summary>
    private const float Width = 480;

    public override string path => "Metagame/UI/Tutorial/TutorialTipPopup";

    protected override SceneObject Build(Transform? parent)
    {
        // With a width of 480, a left inset of 104 for the face and 24 on the right, the text has
        // 352 to wrap in.
        SceneObject top = new("TutorialTipPopup", parent, rectangle: true);
        (Image area, Image face, Label text) = SpeechBox.Add(top.transform, Width, marginRight: 24);
        face.Lend("Atlas/HeroAvatars/osbert");
        top.Add<CanvasGroup>();
        top.Add(
            new TutorialTipPopup
            {
                bornVisible = false,
                isRemark = true,
                workingArea = area.rectangle,
                message = text,
            }
        );
        return top;
    }
}

internal sealed class TextWithImageTutorialPopupTemplate : ViewTemplate<TextWithImageTutorialPopup>
{
    public override string path => "Metagame/UI/Tutorial/TextWithImageTutorialPopup";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("TextWithImageTutorialPopup", parent, rectangle: true);
        TouchArea background = top.Add<TouchArea>();
        (Image area, Image picture, Label beside) = SpeechBox.Add(top.transform);
        area.blocksPointer = true;
        // This label lies in the same box as the one beside the picture, but with insets of 28 it
        // does not keep the face's space free: 600 - 56 = 544 against 600 - 104 - 52 = 444.
        Label alone = area.transform.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "Alone");
        alone.rectangle.Stretch(28, 12, 28, 12);
        area.transform.AddIcon("forward", name: "Onward").rectangle.Pin(new(1, 0), new(-12, 12), new(34));
        top.Add<CanvasGroup>();
        top.Add(
            new TextWithImageTutorialPopup
            {
                bornVisible = false,
                workingArea = area.rectangle,
                withImageMessage = beside,
                withoutImageMessage = alone,
                image = picture,
                background = background,
            }
        );
        return top;
    }
}

/// <summary>A speech box: the speaker's face, with the text beside it.</summary>
internal static class SpeechBox
{
    private const float Height = 104,
        Face = 104;

    /// <summary>
    /// The face comes back without a picture, and the caller or its popup has to supply one. The
    /// default right margin of 52 leaves room for a sign in the corner; a box without such a sign
    /// can pass less.
    /// </summary>
    public static (Image Box, Image Face, Label Words) Add(Transform parent, float width = 600, float marginRight = 52)
    {
        Image box = parent.AddPicture("window/speech", width, Height, "Area");
        box.rectangle.Pin(new(.5f, 0), new(0, 130), new(width, Height));
        Label words = box.transform.AddText(TextStyles.Message, align: new(0, .5f), wraps: true, name: "Words");
        words.rectangle.Stretch(Face, 12, marginRight, 12);
        RectTransform frame = box.transform.AddPlace("Speaker").Pin(new(0, .5f), new(-20, 8), new(Face));
        frame.AddPicture("portrait/ours/big").rectangle.Pin(new(.5f), Vector2.Zero, new(Face));
        Image face = frame.AddPlace("Face", Face, Face).sceneObject.Add<Image>();
        face.rectangle.Pin(new(.5f), Vector2.Zero, new(Face));
        return (box, face, words);
    }
}

internal static class TipBox
{
    public static (SceneObject Box, Label Text) Add(Transform area, float width)
    {
        SceneObject box = area.AddPicture("window/tooltip", width, 60, "Box").sceneObject;
        // The height of 60 is just a start. The column lets the box grow with the wrapped text,
        // while the width stays as given.
        box.Add(new Column { margins = new(18, 14), growsHigh = true });
        // The with expression makes a changed copy of the style, so other users of TooltipText
        // keep their size.
        return (box, box.transform.AddText(TextStyles.TooltipText with { Size = 17 }, align: new(.5f), wraps: true));
    }
}
