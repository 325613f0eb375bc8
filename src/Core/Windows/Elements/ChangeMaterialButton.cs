namespace Viruzurive.Core.Windows.Elements;

/// <summary>Switches a button on or off, together with the look of the pictures on it.</summary>
public sealed class ChangeMaterialButton : Component
{
    private ChangeMaterialImage[] changeMaterialImages = [];

    public void SetEnabled(bool enabled)
    {
        Get<Button>().interactable = enabled;
        foreach (ChangeMaterialImage image in changeMaterialImages)
            image.SetEnabled(enabled);
    }

    protected override void Created() => changeMaterialImages = [.. sceneObject.FindAll<ChangeMaterialImage>()];
}
