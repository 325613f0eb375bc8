using Viruzurive.Common.Texts;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Text;

namespace Viruzurive.Engine.Stages;

/// <summary>Finds buttons as a player does: by what they say, or by the name of one that bears only a sign.</summary>
public static class StageButtons
{
    /// <param name="textKey">The key of the button's text, as "sheet/ID_KEY".</param>
    public static IEnumerable<Button> FindButtons(this Stage stage, string textKey) =>
        stage
            .world.scenes.FindAll<Button>()
            .Where(button =>
                !CanvasGroup.Hides(button.transform)
                && (
                    button.sceneObject.FindAll<LocalizedText>().Any(text => text.key == textKey)
                    || button.called?.Invoke() == Localization.Loc(textKey)
                )
            );

    /// <returns>The first button with this text that a click would reach: nothing lies over it, and nothing has just opened.</returns>
    public static Button? FindFreeButton(this Stage stage, string textKey) =>
        stage
            .FindButtons(textKey)
            .FirstOrDefault(button => stage.world.pointers.ClickedAt(button.rectangle.worldMiddle) == button.sceneObject);

    /// <returns>What to tell whoever looks for a button that isn't seen: the keys by which the others are found.</returns>
    public static string TellNotFound(this Stage stage, string textKey)
    {
        IEnumerable<string> seen = stage
            .world.scenes.FindAll<Button>()
            .Where(static button => !CanvasGroup.Hides(button.transform))
            .Select(static button =>
                button.sceneObject.FindAll<LocalizedText>().Select(static text => text.key).FirstOrDefault(static key => key.Length > 0)
                ?? button.called?.Invoke()
                ?? $"{button.sceneObject.name} (without a key)"
            );
        return $"No button with the key \"{textKey}\" is seen, but {string.Join(", ", seen.Distinct())}.";
    }

    /// <summary>Clicks the first button with this text.</summary>
    public static void Click(this Stage stage, string textKey)
    {
        Button button = stage.FindButtons(textKey).FirstOrDefault() ?? throw new ArgumentException(stage.TellNotFound(textKey));
        stage.Click(button.rectangle.worldMiddle);
    }
}
