/*
 * Starts a program, waits for it to end and puts its output into the exception if its exit code
 * isn't zero.
 */
using System.Diagnostics;

namespace Viruzurive.Music.Mixing;

/// <summary>Runs another program, and throws an exception when it fails.</summary>
public static class Tool
{
    public static void Run(string program, params string[] arguments)
    {
        ProcessStartInfo start = new(program, arguments) { RedirectStandardError = true, RedirectStandardOutput = true };
        using Process process = Process.Start(start) ?? throw new InvalidOperationException($"{program} did not start.");
        // Both streams must be drained at once: a program that fills one unread pipe would stop
        // and wait forever.
        Task<string> output = process.StandardOutput.ReadToEndAsync();
        string errors = process.StandardError.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"{program} failed: {errors} {output.Result}");
    }
}
