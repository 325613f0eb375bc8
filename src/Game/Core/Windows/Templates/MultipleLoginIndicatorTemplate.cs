/*
 * Builds the indicator in code: a stretched place on the layer of the indicators, with a fading
 * and a message dialog made beneath it and handed to the component.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Objects;
using Viruzurive.Game.Core.Assets;
using Viruzurive.Game.Core.Dialogs;
using Viruzurive.Game.Core.LoadingScreen;
using Viruzurive.Game.Core.Windows.Indicators;
using Viruzurive.Game.Core.Windows.Kit;

namespace Viruzurive.Game.Core.Windows.Templates;

/// <summary>A curtain and a message of its own, over everything else.</summary>
internal sealed class MultipleLoginIndicatorTemplate : ViewTemplate<MultipleLoginIndicator>
{
    /// <summary>
    /// UIComponentsLocator.multipleLoginIndicator names the same path, so the two have to change
    /// together.
    /// </summary>
    public override string path => "Metagame/UI/MultipleLoginIndicator";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = parent!.AddPlace("MultipleLoginIndicator").Stretch().sceneObject;
        top.Add(new CanvasLayer { kind = CanvasLayerKind.Indicators });
        ProgressFading fading = top.transform.MakeView<ProgressFading>("Metagame/UI/Widgets/ProgressFading");
        // Both views are made before the component is added, so it has them from the start.
        top.Add(new MultipleLoginIndicator { fading = fading, messageDialog = top.transform.MakeView<MessageDialog>("Metagame/UI/Dialogs/MessageDialog") });
        return top;
    }
}
