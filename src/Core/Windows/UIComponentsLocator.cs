/*
 * Gives each shared piece of the interface a fixed path, and makes a new ComponentLocator whenever
 * a property is read. UILoadingOperation takes uiManagerLocation from here and loads the manager's
 * template by that locator's bundle and path. The compiler can't check these strings against the
 * assets, so an asset that moves needs its path changed here as well.
 */
namespace Viruzurive.Core.Windows;

/// <summary>Where the templates and pictures lie that all of the interface shares.</summary>
public sealed class UIComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator uiManagerLocation => new("Metagame/UI/UIManager");
    public ComponentLocator messageDialogLocation => new("Metagame/UI/Dialogs/MessageDialog");
    public ComponentLocator questionDialogLocation => new("Metagame/UI/Dialogs/QuestionDialog");
    public ComponentLocator inputDialogLocation => new("Metagame/UI/Dialogs/InputDialog");
    public ComponentLocator waitDialogLocation => new("Metagame/UI/Dialogs/WaitDialog");
    public ComponentLocator noConnectionIndicatorLocation => new("Metagame/UI/NoConnectionIndicator");
    public ComponentLocator infoWidgetLocation => new("Metagame/UI/Widgets/InfoWidget");
    public ComponentLocator tooltipLocation => new("Metagame/UI/Tooltip");
    public ComponentLocator multipleLoginIndicator => new("Metagame/UI/MultipleLoginIndicator");
    public ComponentLocator confirmationDialog => new("Metagame/UI/Dialogs/ConfirmationDialog");
    public ComponentLocator progressDialog => new("Metagame/UI/Dialogs/ProgressDialog");
    /// <summary>
    /// This path is also the beginning of the next one, so a text replacement meant for it would
    /// change both.
    /// </summary>
    public ComponentLocator commonSpritesLocation => new("Metagame/Sprites/UI/common");
    public ComponentLocator commonBackSpritesLocation => new("Metagame/Sprites/UI/common_backs");
    public ComponentLocator resourceCollectAnimatorLocation => new("Metagame/UI/Widgets/ResourceCollectAnimatorWidget");
    public ComponentLocator victoryWidgetLocation => new("Metagame/UI/Widgets/VictoryWidget");
}
