using Viruzurive.Core.Device;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Metagame.Lessons.Messages;

/// <summary>The pictures that messages may show, by their ids.</summary>
public interface ITutorialSpritesProvider
{
    Sprite? GetSprite(string id);
}

/// <summary>
/// A message with text and perhaps a picture. The game around it stays usable, and any click closes it; only a message that is followed by
/// another takes the click for itself.
/// </summary>
public sealed class TextWithImageTutorialPopup : TutorialPopup
{
    private ITutorialSpritesProvider? spritesProvider;
    private IInterpreter? interpreter;

    public required Label withImageMessage { get; init; }
    public required Label withoutImageMessage { get; init; }
    public required Image image { get; init; }
    public required TouchArea background { get; init; }

    public override void Configure(IGameServicesProvider services) =>
        (spritesProvider, interpreter) = (services.Require<ITutorialSpritesProvider>(), services.Require<IInterpreter>());

    /// <param name="content">
    /// The text's key, then "," and a picture's id, then "," and 1 to take the next click. Without an id the picture before it stays.
    /// </param>
    public override void SetupContent(string content)
    {
        string[] parts = content.Split(',');
        if (parts.Length > 1 && parts[1].Length > 0)
            image.sprite = spritesProvider!.GetSprite(parts[1]);
        background.blocksPointer = parts.Length > 2 && parts[2] == "1";
        bool hasImage = image.sprite is not null;
        image.sceneObject.active = hasImage;
        withImageMessage.sceneObject.active = hasImage;
        withoutImageMessage.sceneObject.active = !hasImage;
        (hasImage ? withImageMessage : withoutImageMessage).text = interpreter!.Translate(parts[0]);
    }

    protected override void Created()
    {
        base.Created();
        Listen(() => world.pointers.OnPressed += GiveWay, () => world.pointers.OnPressed -= GiveWay);
        Listen(() => world.keyboard.OnPressed += Answer, () => world.keyboard.OnPressed -= Answer);
    }

    private void GiveWay(SceneObject? pressed, PointerEventData data)
    {
        bool isMine = background.blocksPointer || pressed?.transform.IsWithin(transform) == true;
        if (state != State.Closed && !isMine && !data.isSecondHalf)
            Close();
    }

    private void Answer(Key key)
    {
        bool isOnTop = state == State.Opened && (UIManager.main as IWidgetsStatusProvider)?.topWidget == this;
        if (!isOnTop || key is not (Key.Enter or Key.KeypadEnter or Key.Space))
            return;
        world.keyboard.Take(key);
        Close();
    }
}
