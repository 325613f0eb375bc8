/*
 * Shows a short translated note beside a named scene object and passes clicks on through
 * PopupEvent, for which a waiting lesson task can listen. Configure must run before Open, which
 * needs the interpreter, and SetupContent before SetAlign, which reads the alignment flag. Open
 * then looks up the target and puts the note there. The side is set in SetAlign or, with automatic
 * alignment, chosen in Open from where the target lies.
 */
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView.Touch;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Player.Lessons;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>A small note beside something on the battlefield or its interface.</summary>
public sealed class BattleUiTipPopup : TutorialPopup
{
    private BattleLogicStatusProvider? battleLogicStatusProvider;
    private IInterpreter? interpreter;
    private string uniqName = "";
    private string textId = "";
    private bool autoAlign = true;
    /// <summary>
    /// Gap between target and note. SetOrientation flips its signs for three of the corners: (10,
    /// 5) becomes (-10, 5) at LeftTop.
    /// </summary>
    private Vector2 offset;

    public required RectTransform popupArea { get; init; }
    public required Label message { get; init; }
    public required TouchArea background { get; init; }

    public override void Configure(IGameServicesProvider services) =>
        (battleLogicStatusProvider, interpreter) = (services.Get<BattleLogicStatusProvider>(), services.Require<IInterpreter>());

    /// <param name="content">
    /// The name of what is meant, the text's key, 1 to open towards the middle; two pieces that mean nothing here; 1 to take clicks.
    /// </param>
    public override void SetupContent(string content)
    {
        // "Door:tip:1" means Door, aligns itself and, having fewer than six pieces, takes clicks;
        // "Door:tip:0:::0" leaves the side to SetAlign and takes none.
        string[] pieces = content.Split(':');
        (uniqName, textId, autoAlign) = pieces.Length < 3 ? ("", "", true) : (pieces[0], pieces[1], pieces[2] == "1");
        background.blocksPointer = pieces.Length < 6 || pieces[5] == "1";
    }

    public override void SetAlign(TutorialMessageAnchor anchor, Vector2 offset)
    {
        this.offset = offset;
        // With automatic alignment the side isn't known until Open has found the target, so only
        // the offset is kept here.
        if (!autoAlign)
            SetOrientation(anchor);
    }

    public override void Open()
    {
        message.text = interpreter!.Translate(textId);
        base.Open();
        // If no object has this name, the note still opens, but keeps its former place and side.
        if (world.scenes.FindObject(uniqName) is { } target)
        {
            // The position must be set first, because the side is worked out from the anchored
            // position that results from it.
            workingArea.position = PlaceOf(target);
            if (autoAlign)
                SetOrientation(TowardsMiddle(workingArea.anchoredPosition));
        }
        audioPlayer?.PlaySound("open_tutorial_tips");
    }

    protected override void OnPointerClick(PointerEventData data) => battleLogicStatusProvider?.PopupEvent?.Invoke();

    protected override void Frame()
    {
        if (state == State.Opened && background.blocksPointer && world.TakeAnswer())
            battleLogicStatusProvider?.PopupEvent?.Invoke();
    }

    private Vector3 PlaceOf(SceneObject target)
    {
        // Interface objects already lie in canvas space; things on the battlefield have to go
        // through the main camera, which must exist.
        if (target.transform is RectTransform onCanvas)
            return new(onCanvas.worldMiddle, 0);
        Vector3 at = target.transform.position;
        return new(Camera.Main(world)!.WorldToScreen(new(at.X, at.Y)), 0);
    }

    /// <summary>
    /// Opens towards zero on both axes: (-100, -50) gives RightTop and (100, 50) LeftBottom. Zero
    /// itself counts as left and low, so (0, 0) gives RightTop.
    /// </summary>
    private static TutorialMessageAnchor TowardsMiddle(Vector2 at) =>
        at.X <= 0
            ? at.Y <= 0
                ? TutorialMessageAnchor.RightTop
                : TutorialMessageAnchor.RightBottom
            : at.Y >= 0
                ? TutorialMessageAnchor.LeftBottom
                : TutorialMessageAnchor.LeftTop;

    /// <param name="side">Where the note lies, seen from what it is about.</param>
    private void SetOrientation(TutorialMessageAnchor side)
    {
        (Vector2 pivot, Vector2 way) = side switch
        {
            TutorialMessageAnchor.None or TutorialMessageAnchor.CenterMiddle => (new Vector2(.5f), Vector2.One),
            TutorialMessageAnchor.LeftTop => (new(1, 0), new(-1, 1)),
            TutorialMessageAnchor.LeftMiddle => (new(1, .5f), Vector2.One),
            TutorialMessageAnchor.LeftBottom => (new(1, 1), new(-1, -1)),
            TutorialMessageAnchor.CenterTop => (new(.5f, 0), Vector2.One),
            TutorialMessageAnchor.CenterBottom => (new(.5f, 1), Vector2.One),
            TutorialMessageAnchor.RightMiddle => (new(0, .5f), Vector2.One),
            TutorialMessageAnchor.RightBottom => (new(0, 1), new(1, -1)),
            _ => (Vector2.Zero, Vector2.One),
        };
        (popupArea.pivot, popupArea.anchoredPosition) = (pivot, offset * way);
    }
}
