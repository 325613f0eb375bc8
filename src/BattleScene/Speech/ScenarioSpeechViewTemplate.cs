using Viruzurive.BattleView.Touch;

namespace Viruzurive.BattleScene.Speech;

/// <summary>
/// The template of a conversation's line in an upper corner, where no field reaches: the speaker's portrait with the words beside it. The
/// player's side speaks on the left, the enemy's on the right.
/// </summary>
public sealed class ScenarioSpeechViewTemplate : ViewTemplate<ScenarioSpeechView>
{
    private const float Portrait = 104,
        Width = 400,
        Height = 98;

    /// <summary>The distance of the words from the screen's edge, which leaves room for the portrait.</summary>
    private const float Aside = 104;

    /// <summary>The distance from the top, which leaves room for the menu and the order of turns.</summary>
    private const float Top = 80;

    public override string path => "Prefabs/UI/scenario_speech";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("ScenarioSpeech", parent, rectangle: true);
        top.rectangle.Stretch();
        // The battle waits, so a touch of anything means: go on. Only the menu above can still be opened.
        SceneObject anywhere = top.transform.AddPlace("Anywhere").Stretch(0, 0, 0, Top).sceneObject;
        anywhere.Add<TouchArea>();
        RectTransform root = top.transform.AddPlace("Root").Pin(new(0, 1), new(Aside, -Top), new(Width, Portrait));

        Image words = root.AddPicture("window/speech", Width, Height, "Text");
        words.rectangle.Pin(new(.5f, 0), Vector2.Zero, new(Width, Height));
        Column lines = words.transform.AddColumn(gap: 1);
        lines.sceneObject.rectangle.Stretch(30, 9, 24, 9);
        Label name = lines.transform.AddText(TextStyles.Label, align: new(.5f), name: "Name");
        Label text = lines.transform.AddText(TextStyles.Message, align: new(.5f), wraps: true).Taking(share: 1);
        Image goOn = words.transform.AddPicture("lesson/next", name: "GoOn");
        goOn.rectangle.Pin(new(1, 0), new(-14, 12), goOn.rectangle.sizeDelta);

        SceneObject face = root.AddPlace("Avatar").Pin(Vector2.Zero, Vector2.Zero, new(Portrait)).sceneObject;
        Image left = face.transform.AddPicture("portrait/ours/big"),
            right = face.transform.AddPicture("portrait/theirs/big");
        Image avatar = face.transform.AddPlace("Face", Portrait, Portrait).sceneObject.Add<Image>();
        foreach (Image part in (Image[])[left, right, avatar])
            part.rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));

        top.Add(
            new ScenarioSpeechView
            {
                avatar = avatar,
                avatarRoot = face.Add(new CanvasGroup { fadesAsOne = true }),
                avatarLeft = left.sceneObject,
                avatarRight = right.sceneObject,
                textStartYPosition = -40,
                textField = text,
                nameField = name,
                textRoot = words.sceneObject.Add(new CanvasGroup { fadesAsOne = true }),
                root = root.sceneObject,
                input = anywhere.Add<InputTrigger>(),
                canvasGroup = top.Add(new CanvasGroup { fadesAsOne = true }),
            }
        );
        return top;
    }
}
