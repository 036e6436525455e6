/*
 * Gathers all patients of a folder, checks them one by one and then as a row, and writes their
 * sheet and texts. Reading collects faults instead of throwing them, so one run can report several
 * files. Write doesn't look at Faults; the caller has to do so first.
 */
using Pelorin.AnimalTreatment;
using Vostrel.Engine.Json;

namespace Pelorin.PatientPacker;

/// <summary>All patients, in the order in which they come.</summary>
internal sealed class WaitingRoom
{
    private readonly List<Patient> patients = [];
    private readonly List<Fault> faults = [];

    private WaitingRoom(string folder)
    {
        foreach (var path in SourceFiles.In(folder, "*.txt"))
        {
            try
            {
                patients.Add(Patient.Read(path));
            }
            catch (Fault fault)
            {
                faults.Add(fault);
            }
        }

        patients.Sort((one, other) => one.Id.CompareTo(other.Id));
        faults.AddRange(patients.SelectMany(patient => patient.FindFaults()));
        // Gaps are looked for only when all else is well, since a patient that couldn't be read
        // would show up as a missing number.
        if (faults.Count == 0)
        {
            faults.AddRange(FindGaps(folder));
        }
    }

    public IReadOnlyList<Patient> All => patients;

    public IReadOnlyList<Fault> Faults => faults;

    public static WaitingRoom Read(string folder) => new(folder);

    /// <param name="sheets">Where the sheet goes.</param>
    /// <param name="texts">Where the texts go, in files like those that people write.</param>
    public void Write(string sheets, string texts)
    {
        GameFile.Write(Path.Combine(sheets, "AnimalTreatments.json"), JsonText.Write(patients.Select(patient => patient.ToRow())));
        File.WriteAllLines(Path.Combine(texts, "patients.txt"), patients.SelectMany(patient => patient.Texts).Select(text => $"{text.Key} = {text.Value}"));
    }

    private IEnumerable<Fault> FindGaps(string folder)
    {
        // After one gap all later numbers are off as well, so only the first is reported. With 1,
        // 2 and 4, the patient at index 2 should have been 3.
        foreach (var (index, patient) in patients.Index().Where(patient => patient.Item.Id != patient.Index + 1).Take(1))
        {
            yield return new(patient.File, 1, $"Patients are counted from 1, without gaps. Number {index + 1} is missing, or there twice.");
        }

        if (patients.Count != AnimalTreatmentAlbumStickerPage.Places)
        {
            yield return new(folder, 1, $"There are {patients.Count} patients, but the album has {AnimalTreatmentAlbumStickerPage.Places} places.");
        }
    }
}
