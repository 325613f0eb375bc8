/*
 * Keeps the paths of the shared dialogs, indicators, widgets and sprites in one place. Each
 * property hands its path to At, which joins it with the Resources bundle into a locator.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.Core.Assets;

namespace Viruzurive.Game.Core.Windows;

/// <summary>Where the templates and pictures lie that all of the interface shares.</summary>
public sealed class UIComponentsLocator : ObjectUnderProfiler
{
    /// <summary>
    /// Nothing is cached: each read of one of these properties makes its locator anew.
    /// </summary>
    public ComponentLocator uiManagerLocation => At("Metagame/UI/UIManager");
    /// <summary>
    /// MultipleLoginIndicatorTemplate makes its own dialog from this same path, so a move of the
    /// template has to be followed there too.
    /// </summary>
    public ComponentLocator messageDialogLocation => At("Metagame/UI/Dialogs/MessageDialog");
    public ComponentLocator questionDialogLocation => At("Metagame/UI/Dialogs/QuestionDialog");
    public ComponentLocator inputDialogLocation => At("Metagame/UI/Dialogs/InputDialog");
    public ComponentLocator waitDialogLocation => At("Metagame/UI/Dialogs/WaitDialog");
    public ComponentLocator noConnectionIndicatorLocation => At("Metagame/UI/NoConnectionIndicator");
    public ComponentLocator infoWidgetLocation => At("Metagame/UI/Widgets/InfoWidget");
    public ComponentLocator tooltipLocation => At("Metagame/UI/Tooltip");
    public ComponentLocator multipleLoginIndicator => At("Metagame/UI/MultipleLoginIndicator");
    public ComponentLocator confirmationDialog => At("Metagame/UI/Dialogs/ConfirmationDialog");
    public ComponentLocator progressDialog => At("Metagame/UI/Dialogs/ProgressDialog");
    public ComponentLocator commonSpritesLocation => At("Metagame/Sprites/UI/common");
    public ComponentLocator commonBackSpritesLocation => At("Metagame/Sprites/UI/common_backs");
    public ComponentLocator resourceCollectAnimatorLocation => At("Metagame/UI/Widgets/ResourceCollectAnimatorWidget");
    public ComponentLocator victoryWidgetLocation => At("Metagame/UI/Widgets/VictoryWidget");

    /// <summary>
    /// The bundle is chosen here for all the properties above. One that moves to another bundle
    /// can't go through this method any more.
    /// </summary>
    private static ComponentLocator At(string path) => new(Bundle.Resources, path);
}
