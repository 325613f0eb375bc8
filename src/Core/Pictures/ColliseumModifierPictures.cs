using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Pictures;

/// <summary>The sign of a rule that holds for one battle. It shows itself in a given place.</summary>
public interface IColliseumModifierResource
{
    void ConnectToPortrait(IColliseumModifierPortrait portrait);
}

/// <summary>The place for a rule's sign. It returns its image when asked for an <see cref="Image"/>.</summary>
public interface IColliseumModifierPortrait
{
    T? GetIconRenderingComponent<T>()
        where T : class;
}

/// <summary>What a battle shows of the rule that holds in it.</summary>
public interface IColliseumModifierInfo
{
    IColliseumModifierResource icon { get; }
    string description { get; }
}

/// <param name="sprite">The rule's image; null for a rule that is never shown to the player.</param>
public sealed class SpriteColliseumModifierResource(Sprite? sprite) : ObjectUnderProfiler, IColliseumModifierResource
{
    public void ConnectToPortrait(IColliseumModifierPortrait portrait)
    {
        if (portrait.GetIconRenderingComponent<Image>() is not { } image)
            return;
        image.sceneObject.active = true;
        image.sprite = sprite;
    }
}
