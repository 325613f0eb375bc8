/*
 * Builds the connection warning as a picture under the given parent, which must not be null, and
 * puts it on the Indicators layer.
 */
using Viruzurive.Core.Windows.Indicators;

namespace Viruzurive.Core.Windows.Templates;

internal sealed class NoConnectionIndicatorTemplate : ViewTemplate<NoConnectionIndicator>
{
    public override string path => "Metagame/UI/NoConnectionIndicator";

    protected override SceneObject Build(Transform? parent)
    {
        Image image = parent!.AddPicture("icon/warning/large", name: "NoConnectionIndicator");
        // Pinned to the parent's top left corner, 16 units in and 72 down; passing sizeDelta back
        // keeps the picture's own size.
        image.rectangle.Pin(new(0, 1), new(16, -72), image.rectangle.sizeDelta);
        image.sceneObject.Add<CanvasGroup>();
        image.sceneObject.Add(new CanvasLayer { kind = CanvasLayerKind.Indicators });
        image.sceneObject.Add(new NoConnectionIndicator { bornVisible = false });
        return image.sceneObject;
    }
}
