/*
 * Lists tutorial scenarios and skin tasks as buttons that disappear once done. Scenarios are
 * reported through an event, while skin tasks are called directly and then read again to renew the
 * entry.
 */
using System.Globalization;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;

namespace Viruzurive.Game.Tools.Cheats.Views;

public sealed class TutorialCheatView : CheatListView
{
    public event Action<string>? OnScenarioCompleted;

    public void LetCheatScenario(string scenarioId)
    {
        Button? entry = null;
        entry = list.AddTool(
            "Complete " + scenarioId,
            () =>
            {
                // The entry hides itself without asking whether the scenario was really completed,
                // so a listener cannot keep it visible.
                entry!.sceneObject.active = false;
                OnScenarioCompleted?.Invoke(scenarioId);
            },
            scenarioId
        );
    }
}

/// <summary>
/// The area of tasks that unlock heroes' other coats. A click does one step of a task, the button in its corner all of it.
/// </summary>
public sealed class HeroSkinCheatView : CheatListView
{
    public void LetCheatScenario(IHeroSkinTask task)
    {
        string text = BuildText(task);
        Button entry = list.AddTool(text, task.Complete),
            all = entry.transform.AddIconButton("button/plus", clicked: task.TotalComplete, name: "All").Free();
        all.rectangle.Pin(new(1, 0), new(-6, 6), new(30));
        // Attached after the task's own action was given to AddTool, so that Refresh reads the
        // count after the step.
        entry.clicked += Refresh;
        all.clicked += Refresh;
        // A task that is finished from the start still gets an entry, but a hidden one. The corner
        // button is its child and hides with it.
        entry.sceneObject.active = !task.isCompleted;

        void Refresh()
        {
            entry.Words().text = BuildText(task);
            entry.sceneObject.active = !task.isCompleted;
        }
    }

    private static string BuildText(IHeroSkinTask task) =>
        string.Create(CultureInfo.InvariantCulture, $"{task.reward} => {task.curentCount}/{task.maxCount}<br>{task.taskId}");
}
