namespace Viruzurive.Core.Windows.Elements;

/// <summary>Switches a button together with the pictures on it.</summary>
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
