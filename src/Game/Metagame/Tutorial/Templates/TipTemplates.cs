/*
 * Builds three tutorial popups in code, each for the path its template gives. Build makes a top
 * object, lays out a box with text, and adds the popup component last, when the parts it refers to
 * exist. The two plain tips get box and label from TipBox, while the third lays out its own row
 * with a picture. All three are created invisible and ignore the back button.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Game.Metagame.Tutorial.InBattle;
using Viruzurive.Game.Metagame.Tutorial.Messages;

namespace Viruzurive.Game.Metagame.Tutorial.Templates;

internal sealed class BattleUiTipPopupTemplate : ViewTemplate<BattleUiTipPopup>
{
    public override string path => "Metagame/UI/Tutorial/BattleUiTipPopup";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("BattleUiTipPopup", parent, rectangle: true);
        // Handed to the popup below as its background; the other plain tip has no touch area of
        // its own.
        TouchArea background = top.Add<TouchArea>();
        RectTransform area = top.transform.AddPlace("Area", 0, 0);
        (SceneObject box, Label text) = TipBox.Add(area, 280);
        top.Add<CanvasGroup>();
        // The popup gets both the whole area and the box inside it, so it can place the one within
        // the other.
        top.Add(new BattleUiTipPopup { bornVisible = false, ignoreBackButton = true, workingArea = area, popupArea = box.rectangle, message = text, background = background });
        return top;
    }
}

internal sealed class TutorialTipPopupTemplate : ViewTemplate<TutorialTipPopup>
{
    public override string path => "Metagame/UI/Tutorial/TutorialTipPopup";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("TutorialTipPopup", parent, rectangle: true);
        RectTransform area = top.transform.AddPlace("Area", 0, 0);
        // Only the label is kept, as this popup takes no box. The tip is 420 wide against 280 for
        // the battle one.
        Label text = TipBox.Add(area, 420).Text;
        top.Add<CanvasGroup>();
        top.Add(new TutorialTipPopup { bornVisible = false, ignoreBackButton = true, workingArea = area, message = text });
        return top;
    }
}

internal sealed class TextWithImageTutorialPopupTemplate : ViewTemplate<TextWithImageTutorialPopup>
{
    public override string path => "Metagame/UI/Tutorial/TextWithImageTutorialPopup";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("TextWithImageTutorialPopup", parent, rectangle: true);
        top.Add<TouchArea>();
        Image area = top.transform.AddPicture("window/speech", 480, 130, "Area");
        Row row = area.sceneObject.Add(new Row { margins = new(26, 16), gap = 16, alignment = new(.5f) });
        Image picture = row.transform.AddPlace("Picture", 90, 90).sceneObject.Add(new Image { keepsSize = true });
        // Two labels for one message: the first stands beside the picture, the second is centred
        // for a message without one. Both are made here, and the choice between them is left to
        // the popup.
        Label beside = row.transform.AddText(TextStyles.Message, wraps: true).Taking(share: 1), alone = row.transform.AddText(TextStyles.Message, align: new(.5f), wraps: true).Taking(share: 1);
        top.Add<CanvasGroup>();
        top.Add(new TextWithImageTutorialPopup
        {
            bornVisible = false, ignoreBackButton = true, workingArea = area.rectangle, withImageMessage = beside, withoutImageMessage = alone, image = picture,
        });
        return top;
    }
}

internal static class TipBox
{
    /// <summary>
    /// The caller sets the width, while 60 is only the height to begin with: the column grows high,
    /// so wrapped text can make the box taller.
    /// </summary>
    public static (SceneObject Box, Label Text) Add(Transform area, float width)
    {
        SceneObject box = area.AddPicture("window/tooltip", width, 60, "Box").sceneObject;
        box.Add(new Column { margins = new(18, 14), growsHigh = true });
        // The with expression changes a copy of the style, so the size of 17 doesn't reach other
        // users of TooltipText.
        return (box, box.transform.AddText(TextStyles.TooltipText with { Size = 17 }, align: new(.5f), wraps: true));
    }
}
