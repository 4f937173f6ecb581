using System.Diagnostics;

namespace Game.Tests.Player;

/// <summary>Kills programs that do nothing but save, at random moments, and reads what each of them left.</summary>
public static class SaveKills
{
    private const string FolderVariable = "SAVE_FOLDER";
    private const string Saved = "saved ";

    /// <summary>Throws at the first loss. Returns how often a kill left which files, which tells the step it hit.</summary>
    /// <param name="arguments">What makes this program call <see cref="SaveForEver"/>.</param>
    public static SortedDictionary<string, int> Run(int kills, params string[] arguments)
    {
        var folder = Directory.CreateTempSubdirectory("kestrand-kills-").FullName;
        var steps = new SortedDictionary<string, int>();
        var chance = new Random(5);
        for (var i = 0; i < kills; i++)
        {
            var confirmed = KillOne(folder, arguments, chance.Next(30));
            var step = StepIn(folder);
            steps[step] = steps.GetValueOrDefault(step) + 1;

            using var world = Open(folder);
            var cash = UserDataFile.Instance.Load(out var state).Cash;
            if (state != SaveState.Read || cash - confirmed is not (0 or 1))
            {
                throw new InvalidDataException($"Killed {step} after saving {confirmed}, {folder} gave {cash} ({state}).");
            }
        }

        Directory.Delete(folder, true);
        return steps;
    }

    /// <summary>Saves a growing number of coins, and says so each time, until it is killed or nobody listens.</summary>
    public static void SaveForEver()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is not { } folder) return;
        using var world = Open(folder);
        using var output = new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true };
        var orphaned = Task.Run(() => Console.OpenStandardInput().ReadByte());
        var user = UserDataFile.Instance.Load(out _);
        while (!orphaned.IsCompleted)
        {
            user.CashBase++;
            UserDataFile.Instance.Save(user);
            if (UserDataFile.Instance.Flush()) output.WriteLine(Saved + user.Cash);
        }
    }

    private static World Open(string folder)
    {
        var world = new World { Folders = { Data = folder } };
        GameConfig.Instance.LoadNow();
        return world;
    }

    /// <summary>Returns the last number that the program knew to be saved.</summary>
    private static int KillOne(string folder, string[] arguments, int milliseconds)
    {
        var program = Environment.ProcessPath!;
        string[] hosted = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [typeof(SaveKills).Assembly.Location] : [];
        using var child = Process.Start(new ProcessStartInfo(program, [.. hosted, .. arguments])
        {
            Environment = { [FolderVariable] = folder },
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        var confirmed = -1;
        while (child.StandardOutput.ReadLine() is { } line)
        {
            if (!line.StartsWith(Saved, StringComparison.Ordinal)) continue;
            if (confirmed < 0)
            {
                Thread.Sleep(milliseconds);
                child.Kill();
            }

            confirmed = int.Parse(line[Saved.Length..]);
        }

        child.WaitForExit();
        return confirmed >= 0 ? confirmed : throw new InvalidOperationException("The program ended before it saved anything.");
    }

    private static string StepIn(string folder)
    {
        var main = Path.Combine(folder, UserDataFile.FileName);
        return new FileInfo(main + "_temp") switch
        {
            { Exists: false } => "between two saves",
            { Length: 0 } => "with the new file still empty",
            _ => File.Exists(main) ? "with the new file written" : "between the two renames",
        };
    }
}
