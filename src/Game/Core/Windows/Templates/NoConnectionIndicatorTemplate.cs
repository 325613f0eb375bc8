/*
 * Builds the connection warning as a picture with a canvas group, a layer and the indicator
 * component, which isn't visible when it is born.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Objects;
using Viruzurive.Game.Core.Assets;
using Viruzurive.Game.Core.Windows.Indicators;
using Viruzurive.Game.Core.Windows.Kit;

namespace Viruzurive.Game.Core.Windows.Templates;

internal sealed class NoConnectionIndicatorTemplate : ViewTemplate<NoConnectionIndicator>
{
    /// <summary>
    /// Has to stay the same as the path in UIComponentsLocator.noConnectionIndicatorLocation.
    /// </summary>
    public override string path => "Metagame/UI/NoConnectionIndicator";

    protected override SceneObject Build(Transform? parent)
    {
        Image image = parent!.AddPicture("icon/warning/large", name: "NoConnectionIndicator");
        // Its own sizeDelta is passed back in, so pinning changes the place and keeps the size.
        image.rectangle.Pin(new(0, 1), new(16, -72), image.rectangle.sizeDelta);
        image.sceneObject.Add<CanvasGroup>();
        image.sceneObject.Add(new CanvasLayer { kind = CanvasLayerKind.Indicators });
        image.sceneObject.Add(new NoConnectionIndicator { bornVisible = false });
        return image.sceneObject;
    }
}
