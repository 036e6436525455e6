/*
 * Packs a folder of patients into a sheet and a file of texts, and writes neither if the arguments
 * are wrong or a patient has faults.
 */
using Pelorin.PatientPacker;

if (args is not ["bake", var source, var output, var cache])
{
    Console.Error.WriteLine("usage: PatientPacker bake PATIENTS SHEETS CACHE   packs the patients into a sheet, with art beside PATIENTS; their texts go to CACHE");
    return 2;
}

var patients = WaitingRoom.Read(ToolArgument.Folder(source));
if (Fault.Report(patients.Faults))
{
    return 1;
}

patients.Write(output, cache);
Console.WriteLine($"Patients: {patients.All.Count}");
return 0;
