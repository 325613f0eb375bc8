using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Lessons.Messages;

/// <summary>The pictures that messages may show, by their ids.</summary>
public interface ITutorialSpritesProvider
{
    Sprite? GetSprite(string id);
}

/// <summary>Words, beside a picture if there is one.</summary>
public sealed class TextWithImageTutorialPopup : TutorialPopup
{
    private ITutorialSpritesProvider? spritesProvider;
    private IInterpreter? interpreter;

    public required Label withImageMessage { get; init; }
    public required Label withoutImageMessage { get; init; }
    public required Image image { get; init; }

    public override void Configure(IGameServicesProvider services) =>
        (spritesProvider, interpreter) = (services.Require<ITutorialSpritesProvider>(), services.Require<IInterpreter>());

    /// <param name="content">The text's key, then "," and a picture's id. Without an id the picture before it stays.</param>
    public override void SetupContent(string content)
    {
        string[] parts = content.Split(',');
        if (parts.Length > 1 && parts[1].Length > 0) image.sprite = spritesProvider!.GetSprite(parts[1]);
        bool hasImage = image.sprite is not null;
        (image.sceneObject.active, withImageMessage.sceneObject.active, withoutImageMessage.sceneObject.active) = (hasImage, hasImage, !hasImage);
        (hasImage ? withImageMessage : withoutImageMessage).text = interpreter!.Translate(parts[0]);
    }
}
