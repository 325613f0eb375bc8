/*
 * Builds the multiple-login indicator: a stretched object on the Indicators layer, with a fading
 * view and a message dialog as its children. Both children are made through their own templates'
 * paths and handed to the indicator component, whose properties are set as it is created.
 */
using Viruzurive.Core.LoadingScreen;
using Viruzurive.Core.Windows.Indicators;

namespace Viruzurive.Core.Windows.Templates;

/// <summary>A curtain and a message of its own, over everything else.</summary>
internal sealed class MultipleLoginIndicatorTemplate : ViewTemplate<MultipleLoginIndicator>
{
    public override string path => "Metagame/UI/MultipleLoginIndicator";

    protected override SceneObject Build(Transform? parent)
    {
        // A parent is required here, although the signature allows null.
        SceneObject top = parent!.AddPlace("MultipleLoginIndicator").Stretch().sceneObject;
        top.Add(new CanvasLayer { kind = CanvasLayerKind.Indicators });
        ProgressFading fading = top.transform.MakeView<ProgressFading>("Metagame/UI/Widgets/ProgressFading");
        top.Add(
            new MultipleLoginIndicator
            {
                fading = fading,
                messageDialog = top.transform.MakeView<MessageDialog>("Metagame/UI/Dialogs/MessageDialog"),
            }
        );
        return top;
    }
}
