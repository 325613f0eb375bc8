using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests;

/// <summary>
/// Runs a method in a process of its own and kills it at some moment, as a crash, a flat battery or an impatient player does.
/// </summary>
internal static class KilledProcess
{
    private const string MethodVariable = "VIRUZURIVE_TEST_METHOD";
    private const string FolderVariable = "VIRUZURIVE_TEST_FOLDER";
    private const string ChanceVariable = "VIRUZURIVE_TEST_CHANCE";

    /// <summary>How often a test kills its process. The suite does it a few times; VIRUZURIVE_TEST_KILLS asks for more.</summary>
    public static int Times => int.TryParse(Environment.GetEnvironmentVariable("VIRUZURIVE_TEST_KILLS"), out int times) ? times : 4;

    /// <summary>A seed for the started process. It differs from process to process, but is the same in each run of the test.</summary>
    public static int Chance => int.Parse(Environment.GetEnvironmentVariable(ChanceVariable)!);

    /// <param name="method">
    /// A static method of the tests. It writes a number to the output whenever something must last, and never ends.
    /// </param>
    /// <returns>The last number that the method wrote, or -1.</returns>
    public static int RunAndKill(Action<string> method, string folder, int afterMilliseconds)
    {
        using Process process = Start(method, folder, chance: Stage.seed * 1000 + afterMilliseconds);
        string? first = process.StandardOutput.ReadLine();
        process.WaitForExit(afterMilliseconds);
        process.Kill();
        string[] lines = [first ?? "", .. process.StandardOutput.ReadToEnd().Split('\n')];
        process.WaitForExit();
        // The process may have been killed while it wrote a number, so the last piece of its output is left out.
        return lines[..^1].Where(line => line.Length > 0).Select(int.Parse).DefaultIfEmpty(-1).Last();
    }

    /// <summary>Starts a process that runs beside the test. The test has to end it.</summary>
    public static Process Start(Action<string> method, string folder, int chance = 0)
    {
        ProcessStartInfo start = new(Environment.ProcessPath!) { RedirectStandardInput = true, RedirectStandardOutput = true };
        start.Environment[MethodVariable] = $"{method.Method.DeclaringType!.FullName}/{method.Method.Name}";
        start.Environment[FolderVariable] = folder;
        start.Environment[ChanceVariable] = $"{chance}";
        return Process.Start(start)!;
    }

    [ModuleInitializer]
    internal static void RunMethodOfParent()
    {
        if (Environment.GetEnvironmentVariable(MethodVariable) is not { } wanted)
            return;
        new Thread(EndWithParent) { IsBackground = true }.Start();
        string[] names = wanted.Split('/');
        MethodInfo method = typeof(KilledProcess)
            .Assembly.GetType(names[0])!
            .GetMethod(names[1], BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)!;
        method.CreateDelegate<Action<string>>()(Environment.GetEnvironmentVariable(FolderVariable)!);
        Environment.Exit(0);
    }

    // Nobody else would end a game that never ends by itself.
    private static void EndWithParent()
    {
        using Stream parent = Console.OpenStandardInput();
        _ = parent.ReadByte();
        Environment.Exit(1);
    }
}
