/*
 * Builds the object tree of the professor's message in code and hands its parts to a BigTutorPopup
 * component. Under a top object stretched over its parent lies a touch area, then an area near the
 * bottom edge with the box, the text, the portrait and the sign for going on. The hand hangs
 * directly from the top object. The popup is added last, because its fields refer to parts that
 * must exist by then.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Lessons.Templates;

/// <summary>The layout of the professor's message: her portrait with the text beside it, above the battle's panels.</summary>
internal sealed class BigTutorPopupTemplate : ViewTemplate<BigTutorPopup>
{
    private const float Portrait = 104,
        Width = 470,
        Height = 96;
    private const float Rise = 132;

    public override string path => "Metagame/UI/Tutorial/BigTutorPopup";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("BigTutorPopup", parent, rectangle: true);
        top.rectangle.Stretch();
        TouchArea background = top.Add<TouchArea>();
        // The area takes the height of the portrait, 104, since that is taller than the box with
        // its 96.
        RectTransform area = top.transform.AddPlace("Area").Pin(new(.5f, 0), new(0, Rise), new(Width, Portrait));
        RectTransform root = area.AddPlace("Root").Pin(new(.5f), Vector2.Zero, new(Width, Portrait));

        // Both backgrounds get the same size and place, so the popup can show either one without
        // moving the text. The words have a place of their own, added after both, and belong to
        // neither.
        Image speech = root.AddPicture("window/speech", Width, Height, "Speech"),
            panel = root.AddPicture("window/panel", Width, Height, "Panel");
        foreach (Image one in (Image[])[speech, panel])
            one.rectangle.Pin(new(.5f, 0), Vector2.Zero, new(Width, Height));
        RectTransform words = root.AddPlace("Words").Pin(new(.5f, 0), Vector2.Zero, new(Width, Height));
        Label text = words.AddText(TextStyles.Message, align: new(.5f), wraps: true);
        // The insets leave 470 - 66 - 34 = 370 for the width of the text and 96 - 8 - 8 = 80 for
        // its height. The wide left inset makes room for the portrait.
        text.rectangle.Stretch(66, 8, 34, 8);
        text.rectangle.pivot = new(.5f);

        RectTransform face = root.AddPlace("Speaker").Pin(Vector2.Zero, new(-46, 0), new(Portrait));
        face.AddPicture("portrait/ours/big").rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
        Image bust = face.AddPlace("Face", Portrait, Portrait).sceneObject.Add<Image>();
        bust.rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
        bust.sceneObject.Add<LentPicture>().Show("Atlas/HeroAvatars/iriam");

        RectTransform corner = root.AddPlace("Corner").Pin(new(1, 0), new(-16, 14), new(20, 14));
        Image goOn = corner.AddPicture("lesson/next", name: "GoOn");
        goOn.rectangle.Pin(new(.5f, 0), Vector2.Zero, goOn.rectangle.sizeDelta);
        // The hand is a child of the top object, not of the area, so it can point anywhere without
        // taking the message along. With the pivot at the finger's tip, its position is the point
        // it shows.
        Image hand = top.transform.AddPicture("lesson/hand", name: "SmallHand");
        hand.rectangle.pivot = TutorialHighlightTemplate.HandTip;

        top.Add<CanvasGroup>();
        top.Add(
            new BigTutorPopup
            {
                bornVisible = false,
                ignoreBackButton = true,
                workingArea = area,
                textField = text,
                root = root,
                textRoot = words,
                backgroundVariant1 = speech.sceneObject,
                backgroundVariant2 = panel.sceneObject,
                tutor_hand_small = hand,
                background = background,
                goOn = goOn.rectangle,
            }
        );
        return top;
    }
}
